/** @jest-environment node */
import { apiClients } from './apiClients';
import { withMember } from './testing';

const getCloud = withMember();

const { coupon, visualize } = apiClients.appService;

const toOffers = (...types: string[]) =>
  types.map((exchangeType) => ({ id: exchangeType.slice(-1), exchangeType }));
const offers = toOffers('coupon', 'point', 'external');
const longNames = toOffers('exchCoupon', 'exchPoint', 'exchExternal');
const all = { items: offers, isComplete: true };
const claim = { settlement_year_month: '202109', claim_money_unit: '円' };

test.each<[string, () => Promise<unknown>, unknown, unknown]>([
  ['offers as items', () => coupon.fetchCoupons('a', {}), { items: offers }, offers],
  ['offers as rows', () => coupon.fetchCoupons('a', {}), { count: 9, rows: longNames }, offers],
  ['exchanges as items', () => coupon.fetchHistory('a'), { items: offers }, all],
  ['exchanges as rows', () => coupon.fetchHistory('a'), { count: 3, rows: longNames }, all],
  ['exchanges as a list', () => coupon.fetchHistory('a'), longNames, all],
  [
    'a bill with a month and a currency',
    () => visualize.fetchVisualize({}, {}),
    { claim_info: claim },
    { claim_info: claim },
  ],
  [
    'a bill with other names for them',
    () => visualize.fetchVisualize({}, {}),
    { claim_info: { settlement_year: '202109', claim_unit: '円' } },
    { claim_info: claim },
  ],
  ['a bill without a claim', () => visualize.fetchVisualize({}, {}), { claim_info: null }, {}],
])('reads %s', async (_, request, body, expected) => {
  getCloud().answer({ path: /./, body });
  expect(await request()).toMatchObject(expected as object);
});
