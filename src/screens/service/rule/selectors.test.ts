import type { DeviceRecord } from '@/api/device';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { withCloud } from '@/store/testing/signedIn';

import { getConnectalbeDeviceList, getRuleSettingData } from './selectors';

const member = withCloud();

test("returns the template's defaults for a new service, and the saved values for a stored one", async () => {
  const store = await member.signIn('hanako');
  const item = { ruleId: '10', templateId: 'kanni001' };
  const { fetchRule } = domain.actions.service.rule;
  await store.dispatch(fetchRule.request({ siteId: 'homea', id: '10', templateId: 'kanni001' }));
  const read = (mode?: string) =>
    getRuleSettingData(store.getState(), { route: { params: { item, mode, ruleId: '10' } } });
  expect(read()).toMatchObject({ ruleName: 'かんたん防犯', isActive: true });
  expect(read().targetDevices).toBeUndefined();
  expect(read('update')).toMatchObject({
    id: '10',
    ruleName: '玄関の防犯',
    deviceId: 'hub1',
    targetDevices: ['door1'],
    showItem: { week: true, start: true, end: true },
  });
  expect(read('update')).toBe(read('update'));
});

test('lists the connected hubs that support the sensor', async () => {
  const store = await member.signIn('hanako');
  const toHub = (id: string, model: string, status?: number | null) =>
    ({ id, model, status }) as DeviceRecord;
  const hubs = [
    toHub('a', 'orvel', 0),
    toHub('b', 'orvelm', null),
    toHub('c', 'gasalarm', 2),
    toHub('d', 'orvel', -1),
    toHub('e', 'orvel'),
    toHub('f', 'orvel3', 1),
  ];
  const item = Object.fromEntries(hubs.map((hub) => [hub.id, hub]));
  store.dispatch(core.actions.device.fetchDevices.success({ parentId: 'homea', item }));
  const offered = (model?: string) =>
    getConnectalbeDeviceList(store.getState(), { model }).map(({ id }) => id);
  expect(offered('touch')).toEqual(['a', 'b', 'c']);
  expect(offered('co2')).toEqual(['f']);
  expect(offered()).toEqual([]);
});
