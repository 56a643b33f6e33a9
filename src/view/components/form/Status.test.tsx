import { render, screen } from '@testing-library/react-native';

import { Status } from './Status';

test.each([
  [0, '0℃'],
  [21.5, '21.5℃'],
  ['0', '0℃'],
  [null, 'ー'],
  [undefined, 'ー'],
  [NaN, 'ー'],
  ['', 'ー'],
])('a reading of %p is shown as %s', (value, shown) => {
  render(<Status value={value} unit="℃" />);
  expect(screen.getByText(shown)).toBeOnTheScreen();
});
