import { createHash } from 'node:crypto';

import type { FastifyRequest } from 'fastify';

import { bodyOf, createAccess, paramsOf, queryOf, Refusal, type CloudContext } from '../../context';

export { seeds } from './seeds';

const TOO_LATE = 101;

/** The energy service: challenges, campaigns, and what the app shows at its start. */
export const routes = (context: CloudContext) => {
  const { app, clock, getStore } = context;
  const access = createAccess(context);
  const root = '/:mode/external/derms';

  /** Whoever asks names themselves twice, as the real service wants it. */
  const getMember = (request: FastifyRequest) => {
    const { sub, webViewId } = access.getAccount(request);
    if (request.headers['x-user-id'] !== webViewId) throw new Refusal(403, 'X-User-Id');
    const digest = createHash('md5').update(webViewId).digest('hex');
    if (queryOf(request).cu !== digest) throw new Refusal(403, 'cu');
    return { sub, webViewId };
  };

  app.get(`${root}/users/:userId`, async (request) => {
    const { sub, webViewId } = getMember(request);
    if (paramsOf(request).userId !== webViewId) throw new Refusal(403, 'userId');
    return { userId: webViewId, ...getStore().energyUsers[sub] };
  });

  app.get(`${root}/elec/contract`, async (request) => {
    const { sub } = getMember(request);
    return getStore().electricityContracts[sub] ?? [];
  });

  app.get(`${root}/bff/corvane/appstate`, async (request) => {
    getMember(request);
    return getStore().appState;
  });

  app.get(`${root}/dr/history`, async (request) => {
    const { sub, webViewId } = getMember(request);
    const { start = 0, end = Infinity, limit = 400, offset = 0, sort } = queryOf(request);
    const all = (getStore().demands[sub] ?? [])
      .filter((demand) => demand.start >= Number(start) && demand.start < Number(end))
      .sort((one, other) => (one.start - other.start) * (sort === '-start' ? -1 : 1));
    const next = Number(offset) + Number(limit);
    const items = all
      .slice(Number(offset), next)
      .map((demand) => ({ ...demand, userId: webViewId }));
    return { items, count: items.length, nextToken: next < all.length ? String(next) : null };
  });

  app.patch(`${root}/dr/history/:demandId/accept`, async (request) => {
    const { sub, webViewId } = getMember(request);
    const { demandId } = paramsOf(request);
    const demand = getStore().demands[sub]?.find(({ drDemandId }) => drDemandId === demandId);
    if (!demand) throw new Refusal(404);
    if (demand.start <= clock.seconds()) throw new Refusal(400, TOO_LATE);
    return { ...Object.assign(demand, { accepted: 1 }), userId: webViewId };
  });

  const findCampaign = (request: FastifyRequest) => {
    const { campaignId = '' } = paramsOf(request);
    const detail = getStore().campaigns[campaignId];
    const card = getStore().appState.campaignHistory.find(({ id }) => id === campaignId);
    if (!detail || !card) throw new Refusal(404);
    return { detail, card };
  };

  app.get(`${root}/campaigns/:campaignId/detail`, async (request) => {
    getMember(request);
    return findCampaign(request).detail;
  });

  /** The member's state stands in the list and in the detail. */
  const save = (request: FastifyRequest, changes: object) => {
    const { webViewId } = getMember(request);
    const { detail, card } = findCampaign(request);
    const stored = detail.campaignHistoryByUser as object | null;
    const state = { id: card.id, userId: webViewId, ...stored, ...changes };
    detail.campaignHistoryByUser = state;
    card.campaignHistoryByUser = state;
    return state;
  };

  for (const [place, field] of [
    ['popup', 'popupReadAt'],
    ['detail', 'detailReadAt'],
  ] as const) {
    app.patch(`${root}/campaigns/:campaignId/readAt/${place}`, async (request) =>
      save(request, { [field]: clock.seconds() }),
    );
  }

  app.patch(`${root}/campaigns/:campaignId/apply`, async (request) => {
    const { campaignApply } = bodyOf(request);
    if (!campaignApply) throw new Refusal(400, 'InvalidParameterException');
    const { expiredAt } = findCampaign(request).detail;
    if (Number(expiredAt) < clock.seconds()) throw new Refusal(400, TOO_LATE);
    return save(request, { campaignApply, campaignAppliedAt: clock.seconds() });
  });
};
