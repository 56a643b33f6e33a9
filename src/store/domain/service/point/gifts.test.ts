import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { withCloud } from '@/store/testing/signedIn';

const { point, lastPoint, exchange } = domain.actions.service.point;
const selectors = domain.selectors.service.point;
const { getPaypayGiftModalOptions } = domain.selectors.ui;
const { fetchTimelineService } = domain.actions.service.service;

const member = withCloud();

const start = async () => {
  const store = await member.signIn('hanako');
  const userId = core.selectors.user.getUserId(store.getState());
  /** Dispatches a home response with gift cards. Returns whether a dialog announces them. */
  const announce = (...times: (number | undefined)[]) => {
    const paypayGift = times.map((ticketedAt) => ({ ticketedAt, amount: 100 }));
    const item = { timeline: { paypayGift } };
    store.dispatch(fetchTimelineService.success({ parentId: 'homea', userId, item }));
    return getPaypayGiftModalOptions(store.getState()).visible;
  };
  return { store, userId, announce };
};

test('fetches points and the newest gift cards, and keeps those that the server no longer lists', async () => {
  const { store } = await start();
  await store.dispatch(point.fetchPoint.request());
  expect(selectors.point.getPoint(store.getState())).toMatchObject({ siteId: 'homea', point: 64 });

  const { fetchPaypayGifts } = exchange.paypayGift;
  const getIds = () =>
    Object.keys(selectors.exchange.paypayGift.getPaypayGiftMap(store.getState())).sort();
  await store.dispatch(fetchPaypayGifts.request());
  expect(getIds()).toEqual(['gift1', 'gift2', 'gift3']);
  member.cloud.store.gifts.homea!.splice(0, 2);
  await store.dispatch(fetchPaypayGifts.request({ params: { limit: 10 } }));
  expect(getIds()).toEqual(['gift1', 'gift2', 'gift3']);
  const queries = member.cloud.requests({ path: /paypaygift/ }).map(({ query }) => query);
  expect(queries).toEqual(
    ['50', '10'].map((limit) => ({ offset: '0', limit, 'sorts[0]': '-ticketedAt' })),
  );
});

test('announces new gift cards, but none that was announced before', async () => {
  const { store, userId, announce } = await start();
  expect(announce(100, 300, undefined)).toBe(true);
  store.dispatch(lastPoint.saveLastPoint({ userId, item: { ticketedAt: 300 } }));
  expect(announce(100, 300, undefined)).toBe(false);
  expect(announce(300, 301)).toBe(true);
  expect(selectors.exchange.paypayGift.getUnreadPaypayGifts(store.getState())).toHaveLength(1);
});

test('invalid gift cards are left out of the news', async () => {
  const { store, userId } = await start();
  for (const paypayGift of [[null, { ticketedAt: 1 }], null, '']) {
    const item = { timeline: { paypayGift } };
    store.dispatch(fetchTimelineService.success({ parentId: 'homea', userId, item }));
    const news = selectors.exchange.paypayGift.getUnreadPaypayGifts(store.getState());
    expect(news).toEqual(Array.isArray(paypayGift) ? [{ ticketedAt: 1 }] : []);
  }
});
