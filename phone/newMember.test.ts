import { getScreens } from '@/app/routeTable';

import { getRouteName, open, withPhone } from './app';
import { collectConsoleErrors } from './faults';
import { tour } from './tour';

const phone = withPhone();

test('opens every screen without faults for a new member, whose home has no data', async () => {
  collectConsoleErrors();
  await phone.signIn('midori');
  await phone.start();
  expect(getRouteName()).toBe('ProfileSetting');
  const faults = await tour(getScreens('Initial').map((name) => [name]));
  await open('App');
  expect(getRouteName()).toBe('Service');
  faults.push(...(await tour(getScreens().map((name) => [name]))));
  // Nobody has a coupon before points are spent.
  expect(faults).toEqual(['Coupon_SuccessPointExchange leads to Service']);
});
