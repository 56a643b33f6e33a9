import { fireEvent, screen } from '@testing-library/react-native';

import { withCloud } from '@/store/testing/signedIn';
import { mount } from '@/view/testing/mount';

import { SiteSwitcher } from './SiteSwitcher';

const member = withCloud();

test.each([
  ['keeps the homes open after a double tap whose second tap is handled late', 100, true],
  ['closes the homes at a later tap', 1000, false],
])('%s', async (_, pause, isOpen) => {
  const store = await member.signIn('hanako');
  mount(() => <SiteSwitcher focused label="Home" />, { store });
  const tap = (touchedAt: number, handledAt: number) => {
    const clock = jest.spyOn(Date, 'now').mockReturnValue(handledAt);
    fireEvent.press(screen.getByRole('tab'), { nativeEvent: { timestamp: touchedAt } });
    clock.mockRestore();
  };
  tap(1000, 1000);
  tap(1000 + pause, 2000);
  const other = screen.getAllByTestId('other_home', { includeHiddenElements: true })[0];
  expect(!other!.props.accessibilityState.disabled).toBe(isOpen);
});
