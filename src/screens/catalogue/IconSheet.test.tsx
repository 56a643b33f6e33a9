import { render, screen } from '@testing-library/react-native';

import { IconSheet } from './IconSheet';

test('renders every picture without errors or warnings', () => {
  const complaints = ['error', 'warn'] as const;
  const spies = complaints.map((level) => jest.spyOn(console, level));
  render(<IconSheet />);
  screen.getByText('alarm');
  screen.getByText('pvessType4_inactive');
  for (const spy of spies) expect(spy).not.toHaveBeenCalled();
});
