import { energyServiceColors } from './energyServiceColors';
import { getCustomerDrColors } from './getCustomerDrColors';

test('returns the colours of a kind, or those of the theme if it has no kinds', () => {
  const { dr, ...common } = energyServiceColors;
  expect(getCustomerDrColors('2')).toBe(dr[2]);
  expect(getCustomerDrColors()).toBe(dr[1]);
  expect(getCustomerDrColors('2', common)).toBe(common);
});
