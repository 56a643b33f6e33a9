import { getScreens } from '@/app/routeTable';

import { getRouteName, open, withPhone } from './app';
import { findFaults, listen } from './faults';

const phone = withPhone();

test('every screen opens', async () => {
  listen();
  await phone.signIn('hanako');
  await phone.start();
  const faults: string[] = [];
  const item = { id: '1', kind: 'bath', title: '玄関の防犯', name: '玄関の防犯' };
  for (const name of getScreens()) {
    await open(name, { item, title: '見出し', label: '見出し', model: 'touch' });
    if (getRouteName() !== name) faults.push(`${name} leads to ${getRouteName()}`);
    faults.push(...findFaults().map((fault) => `${name}: ${fault}`));
  }
  expect(faults).toEqual([]);
});
