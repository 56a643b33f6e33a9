import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { recordActions, until, withCloud } from '@/store/testing/signedIn';

const { fetchServices, fetchHomeService, fetchTimelineService } = domain.actions.service.service;
const { device, advertisement, rule } = domain.selectors.service;

const member = withCloud();
afterEach(() => jest.restoreAllMocks());

const HOME = '/app/corvane/lumadex/sites/homea/home';

const start = async () => {
  const actions = recordActions();
  const store = await member.signIn('hanako');
  const outcomes = () => actions.filter(({ type }) => type.startsWith('domain.service/service/'));
  const run = async (request: { type: string }) => {
    actions.length = 0;
    store.dispatch(request);
    await until(() => outcomes().length > 1);
    return outcomes().at(-1)!;
  };
  const select = (siteId: string) => store.dispatch(core.actions.site.saveSelectedSiteId(siteId));
  return { store, actions, outcomes, run, select };
};

const lastQuery = () => member.cloud.requests({ path: /home$/ }).at(-1)?.query;

test('requests the home with the time of the last message', async () => {
  const { run } = await start();
  const now = Math.floor(Date.now() / 1000);
  await run(fetchServices.request({ forceRefresh: true }));
  const [request] = member.cloud.requests({ path: HOME });
  expect(decodeURIComponent(request!.url)).toMatch(
    /home\?props\[0\]=advertisement&props\[1\]=timeline&lastDisplayedAt=\d+&forceRefresh=true$/,
  );
  expect(Math.abs(Number(request!.query.lastDisplayedAt) - (now - 60))).toBeLessThan(3);

  await run(fetchServices.request({ lastDisplayedAt: 1234 }));
  expect(lastQuery()).toMatchObject({ lastDisplayedAt: '1234' });
});

test('keeps the last cards of each home, even if the next request fails', async () => {
  const { store, run, select } = await start();
  const names = () =>
    [device, advertisement, rule].map(({ getCardList }) => getCardList(store.getState()).length);
  // The expected numbers of advertisements.
  const { homea, homeb } = member.cloud.store.home;
  const [ownCount, otherCount] = [homea!, homeb!].map((home) => home.advertisement.length);
  await run(fetchServices.request());
  expect(names()).toEqual([2, ownCount, 3]);

  member.cloud.answer({ path: /home$/, status: 500, times: 1 });
  expect((await run(fetchServices.request())).type).toMatch(/FAILURE$/);
  expect(names()).toEqual([2, ownCount, 3]);

  select('homeb');
  expect(names()).toEqual([0, 0, 0]);
  await run(fetchServices.request());
  expect(names()).toEqual([0, otherCount, 0]);
  select('homea');
  expect(names()).toEqual([2, ownCount, 3]);

  member.cloud.answer({ path: /home$/, body: {}, times: 1 });
  await run(fetchServices.request());
  expect(names()).toEqual([0, 0, 0]);
});

test('refreshes the home after a message only while the home tab is open', async () => {
  const { store, outcomes, run } = await start();
  store.dispatch(domain.actions.ui.saveCurrentScreen('Message'));
  expect((await run(fetchHomeService.request())).payload).toEqual({ currentScreen: 'Message' });
  expect(member.cloud.requests({ path: HOME })).toHaveLength(0);

  store.dispatch(domain.actions.ui.saveCurrentScreen('Service'));
  await run(fetchHomeService.request());
  await until(() => outcomes().length === 3);
  const [, home, own] = outcomes();
  expect([home!.type, own!.type]).toEqual([
    fetchServices.success.type,
    fetchHomeService.success.type,
  ]);
  expect(lastQuery()).not.toHaveProperty('forceRefresh');
});

test('fetches the count of messages without changing any card', async () => {
  const { store, run } = await start();
  await run(fetchServices.request());
  const { service } = store.getState().domain;
  const { payload } = await run(fetchTimelineService.request());
  expect(Object.keys(lastQuery()!)).toEqual(['props[0]', 'lastDisplayedAt']);
  expect(lastQuery()).toMatchObject({ 'props[0]': 'timeline' });
  expect(payload).toMatchObject({ parentId: 'homea', item: { timeline: expect.anything() } });
  expect(store.getState().domain.service).toBe(service);
});

test('creates a card for each valid device service, even if its type is unknown', async () => {
  const { store, run } = await start();
  const app = {
    name: 'ガス',
    message: ['正常'],
    color: '#1E7F56',
    statusDate: '12/22',
    eventAt: 5,
  };
  const buttons = '[{"label":"止める","display":true}]';
  const toStatus = (ruleId: string, model: string, more: object) => ({
    ruleId,
    model,
    deviceId: 'd1',
    executedAt: 1,
    app: { ...app, templateId: 't1', ...more },
  });
  member.cloud.answer({
    path: HOME,
    body: {
      device: [
        toStatus('1', 'gasalarm', { buttons }),
        toStatus('2', 'orvel3', { buttons: 'damaged' }),
        toStatus('3', 'orvel9', { message: null }),
        { ruleId: '4' },
        null,
      ],
    },
  });
  await run(fetchServices.request());
  const cards = device.getCardList(store.getState());
  expect(cards.map(({ type, id }) => [type, id])).toEqual([
    ['gasAlarm', 'gasAlarm_d1_t1'],
    ['orvel3', 'orvel3_d1_t1'],
    [null, '_d1_t1'],
  ]);
  expect(cards.map((card) => card.buttons)).toEqual([JSON.parse(buttons), [], []]);
  expect(cards.map((card) => card.content)).toEqual([['正常'], ['正常'], []]);
  expect(cards[0]).toMatchObject({
    timestamp: '12/22',
    eventAt: 5,
    name: 'ガス',
  });
});
