import { bodyOf, createAccess, paramsOf, queryOf, Refusal, type CloudContext } from '../context';
import { toId } from '../store';

/** What the home tab shows, and the sensor services behind it. */
export const home = (context: CloudContext) => {
  const { app, clock, getStore } = context;
  const access = createAccess(context);

  app.get('/:mode/orvel/app/corvane/lumadex/sites/:siteId/home', async (request) => {
    const { id } = access.getSite(request);
    const parts = getStore().home[id] ?? {};
    const wanted = Object.entries(queryOf(request))
      .filter(([key]) => key.startsWith('props['))
      .map(([, value]) => value);
    // Asked for messages alone, it gives messages alone.
    if (wanted.length === 1 && wanted[0] === 'timeline') return { timeline: parts.timeline };
    return parts;
  });

  app.get('/:mode/orvel/rule/templates', async (request) => {
    access.getAccount(request);
    return getStore().ruleTemplates;
  });

  app.get('/:mode/orvel/rule/templates/:templateId', async (request) => {
    access.getAccount(request);
    const { templateId } = paramsOf(request);
    const template = getStore().ruleTemplates.find(({ id }) => id === templateId);
    if (!template) throw new Refusal(404);
    return template;
  });

  const settingsOf = (siteId: string) => (getStore().ruleSettings[siteId] ??= []);
  const root = '/:mode/orvel/sites/:siteId/rule';

  app.get(`${root}/status`, async (request) => {
    const { id } = access.getSite(request);
    return getStore().home[id]?.ruleStatus ?? [];
  });

  app.get(`${root}/settings`, async (request) => settingsOf(access.getSite(request).id));

  app.post(`${root}/settings`, async (request) => {
    const site = access.getSite(request);
    const setting = { ...bodyOf(request), id: toId('rule'), siteId: site.id };
    settingsOf(site.id).push(setting);
    return setting;
  });

  const findSetting = (request: Parameters<typeof access.getSite>[0]) => {
    const { settingId } = paramsOf(request);
    const setting = settingsOf(access.getSite(request).id).find(({ id }) => id === settingId);
    if (!setting) throw new Refusal(404);
    return setting;
  };

  app.get(`${root}/settings/:settingId`, async (request) => findSetting(request));
  app.put(`${root}/settings/:settingId`, async (request) =>
    Object.assign(findSetting(request), bodyOf(request)),
  );
  app.delete(`${root}/settings/:settingId`, async (request) => {
    const { id } = findSetting(request);
    const siteId = access.getSite(request).id;
    getStore().ruleSettings[siteId] = settingsOf(siteId).filter((setting) => setting.id !== id);
    return { id };
  });

  app.put('/:mode/orvel/sites/:siteId/devices/:deviceId/action/:eventId', async (request) => {
    access.getSite(request);
    return {};
  });

  app.get('/:mode/orvel/timelines', async (request) => {
    access.getAccount(request);
    const { start, end, limit, offset } = queryOf(request);
    const from = Number(offset ?? 0);
    return getStore()
      .timelines.filter(({ ts }) => Number(ts) >= Number(start ?? 0))
      .filter(({ ts }) => Number(ts) < Number(end ?? clock.seconds() + 1))
      .slice(from, from + Number(limit ?? 21));
  });

  app.post('/:mode/orvel/timelines/:timelineId/feedback', async (request) => {
    access.getAccount(request);
    const message = getStore().timelines.find(({ id }) => id === paramsOf(request).timelineId);
    if (!message) throw new Refusal(404);
    if (message.answered) throw new Refusal(400, 100);
    message.answered = true;
    return { point: { addPoint: 10 }, answers: bodyOf(request) };
  });

  app.get('/:mode/orvel/sites/:siteId/points', async (request) => {
    const { id } = access.getSite(request);
    return { siteId: id, ...(getStore().points[id] ?? { point: 0, totalPoint: 0 }) };
  });

  app.get('/:mode/orvel/sites/:siteId/points/exchange/paypaygift', async (request) => {
    access.getSite(request);
    return [];
  });

  app.get('/:mode/orvel/sites/:siteId/gift/gifts', async (request) => {
    access.getSite(request);
    return { items: getStore().coupons };
  });

  app.get('/:mode/orvel/sites/:siteId/gift/history', async (request) => ({
    items: getStore().giftHistory[access.getSite(request).id] ?? [],
  }));

  app.get('/:mode/orvel/sites/:siteId/customs', async (request) => {
    access.getSite(request);
    return [];
  });

  app.get('/:mode/orvel/sites/:siteId/remotes', async (request) => {
    access.getSite(request);
    return [];
  });
};
