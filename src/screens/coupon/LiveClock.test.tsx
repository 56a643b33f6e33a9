import { act, screen } from '@testing-library/react-native';

import { mount } from '@/view/testing/mount';

import { LiveClock } from './LiveClock';

afterEach(() => jest.useRealTimers());

test.each([
  ['2024-03-05T09:05:02.907', '2024/03/05', '09:05:03.0'],
  ['2024-03-05T09:05:03.257', '2024/03/05', '09:05:03.3'],
  ['2024-12-31T23:59:59.950', '2025/01/01', '00:00:00.5'],
])('shows the time a tenth of a second after %s', (start, date, time) => {
  jest.useFakeTimers({ now: new Date(start) });
  mount(<LiveClock />);
  act(() => jest.advanceTimersByTime(100));
  expect(screen.getByText(date)).toBeOnTheScreen();
  expect(screen.getByText(time)).toBeOnTheScreen();
});
