import type { RuleStatus } from '@/api/rule';
import { svgIcons } from '@/assets/icons';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { until, withCloud } from '@/store/testing/signedIn';

import { findRuleData } from './ruleData';

const actions = domain.actions.service.rule;
const selectors = domain.selectors.service.rule;

const member = withCloud();

const toStatus = (ruleId: string, app: Partial<RuleStatus['app']> = {}): RuleStatus => ({
  ruleId,
  executedAt: 1,
  app: { templateId: 'kanni001', name: `サービス${ruleId}`, message: '閉', ...app },
});

const toHome = (ruleStatus: RuleStatus[], parentId = 'homea') =>
  domain.actions.service.service.fetchServices.success({
    parentId,
    userId: 'u',
    item: { ruleStatus },
    external: {},
    app: {},
  });

test('creates a card for each status, with the icon and title of its template, in the order of the ids', async () => {
  const store = await member.signIn('hanako');
  store.dispatch(toHome([toStatus('10'), toStatus('9'), toStatus('x1', { templateId: 'new1' })]));
  const cards = selectors.getCardList(store.getState());
  expect(cards.map(({ id }) => id)).toEqual(['rule_9', 'rule_10', 'rule_x1']);
  expect(cards[0]).toMatchObject({
    type: 'rule',
    icon: svgIcons.security,
    title: 'Simple Security',
    content: '閉',
  });
  expect(cards[2]).toMatchObject({
    icon: svgIcons.ruleDefault,
    title: 'Service name undecided',
    templateId: 'new1',
  });
  expect(findRuleData('constructor').id).toBeUndefined();
});

test.each([
  ['the setting', /settings\/10$/],
  ['the template', /templates\/kanni001$/],
])('fails if %s cannot be loaded, and succeeds at the next try', async (_, path) => {
  const store = await member.signIn('hanako');
  const key = { siteId: 'homea', id: '10', templateId: 'kanni001' };
  member.cloud.answer({ path, status: 500, times: 1 });
  await expect(store.dispatch(actions.fetchRule.request(key))).rejects.toThrow();

  await store.dispatch(actions.fetchRule.request(key));
  const state = store.getState();
  expect(selectors.getRuleSetting(state, { ruleId: '10' }).name).toBe('玄関の防犯');
  expect(selectors.getRuleTemplateByTemplateId(state).kanni001).toMatchObject({ start: 900 });
});

test('removes the card of a service at once when its only sensor is deleted', async () => {
  const store = await member.signIn('hanako');
  store.dispatch(toHome([toStatus('9'), toStatus('10')]));
  await store.dispatch(actions.fetchRuleSettings.request('homea'));
  await until(() => selectors.getRuleSettingList(store.getState()).length);
  member.cloud.answer({ path: /rule\/status$/, silent: true });
  const door = { siteId: 'homea', id: 'door1', model: 'touch' };
  await store.dispatch(core.actions.device.deleteDevice.request(door));
  expect(selectors.getCardList(store.getState()).map(({ id }) => id)).toEqual(['rule_9']);
});

test('loads two services at the same time', async () => {
  const store = await member.signIn('hanako');
  const open = (id: string, templateId: string) =>
    store.dispatch(actions.fetchRule.request({ siteId: 'homea', id, templateId }));
  const respond = member.cloud.answer({ path: /settings\/9$/, isHeld: true });
  const slow = open('9', 'kanki006');
  await open('10', 'kanni001');
  respond();
  await slow;
  expect(selectors.getRuleSettingList(store.getState()).map(({ id }) => id)).toEqual(['9', '10']);
});

test('keeps templates that are no longer offered', async () => {
  const store = await member.signIn('hanako');
  const fetchTemplates = () => store.dispatch(actions.fetchRuleTemplates.request());
  await fetchTemplates();
  member.cloud.answer({ path: '/rule/templates', body: [{ id: 'kanki006' }] });
  await fetchTemplates();
  expect(selectors.getRuleTemplateIds(store.getState())).toEqual(['kanki006']);
  expect(selectors.getRuleTemplateByTemplateId(store.getState())).toHaveProperty('kanni001');
  expect(member.cloud.requests({ path: '/rule/templates' })[0]!.query).toEqual({ group: 'orvel' });
});

test('removes the card of a deleted service, and updates the other cards', async () => {
  const store = await member.signIn('hanako');
  const ids = () => selectors.getRuleIds(store.getState());
  const message = () => selectors.getRuleStatus(store.getState(), { ruleId: '9' }).app?.message;
  await store.dispatch(actions.fetchRuleSettings.request('homea'));
  store.dispatch(toHome([toStatus('9'), toStatus('10'), toStatus('old')]));
  store.dispatch(toHome([toStatus('10')], 'homeb'));

  await store.dispatch(actions.deleteRuleSetting.request({ siteId: 'homea', id: '10' }));
  expect(ids()).toEqual(['9', 'old']);
  expect(selectors.getRuleSettingList(store.getState()).map(({ id }) => id)).toEqual(['9']);
  await until(() => !ids().includes('old'));
  expect(message()).toEqual([812, 'きれいな空気です']);
  expect(selectors.getRuleStatusBySiteId(store.getState()).homeb).toEqual({
    byRuleId: { 10: toStatus('10') },
  });
});

test('keeps the content of a card if its new status has none', async () => {
  const store = await member.signIn('hanako');
  store.dispatch(toHome([toStatus('9'), toStatus('10')]));
  member.cloud.answer({
    path: /rule\/status$/,
    body: [{ ruleId: '9', executedAt: 7 }, { ruleId: 'new' }],
  });
  await store.dispatch(actions.fetchRuleStatuses.request());
  expect(selectors.getRuleStatusList(store.getState())).toEqual([
    { ...toStatus('9'), executedAt: 7 },
  ]);
});

test('fetches the statuses again after a change of a service, and after the deletion of a device', async () => {
  const store = await member.signIn('hanako');
  const countRequests = () =>
    member.getRequests().filter((line) => line.endsWith('/rule/status')).length;
  const setting = { siteId: 'homea', id: '10' };
  const stored = member.cloud.store.ruleSettings.homea![0]!;
  await store.dispatch(actions.updateRuleSetting.request({ ...stored, ...setting, name: '裏口' }));
  await until(() => countRequests() === 1);
  expect(selectors.getRuleSetting(store.getState(), { ruleId: '10' }).name).toBe('裏口');
  const { id } = Object.values(member.cloud.store.devices).find(
    ({ siteId }) => siteId === 'homea',
  )!;
  await store.dispatch(core.actions.device.deleteDevice.request({ siteId: 'homea', id }));
  await until(() => countRequests() === 2);
});
