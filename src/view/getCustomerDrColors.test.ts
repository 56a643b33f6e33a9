import { energyServiceColors } from './energyServiceColors';
import { getCustomerDrColors } from './getCustomerDrColors';

test('each kind has its colours, and a theme without kinds its own', () => {
  const { dr, ...common } = energyServiceColors;
  expect(getCustomerDrColors('2')).toBe(dr[2]);
  expect(getCustomerDrColors()).toBe(dr[1]);
  expect(getCustomerDrColors('2', common)).toBe(common);
});
