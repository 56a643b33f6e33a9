import type { ExchangeHistoryItem } from '@/api/appService';
import type { AppState } from '@/store/createAppStore';

import { getExchangeHistoryList } from './selectors';

test('returns the exchanges in the order of the server, with empty texts for missing values', () => {
  const ticketedAt = new Date(2026, 10, 11, 13, 55).getTime() / 1000;
  const history = [
    { point: 1_234_567, exchangeType: 'point', companyName: 'みどり', shopName: null, ticketedAt },
    { point: null, exchangeType: 'external', companyName: null, ticketedAt: null },
    { point: 1000, exchangeType: 'coupon', giftId: 'cafe' },
  ] as unknown as ExchangeHistoryItem[];
  const offers = { byId: { cafe: { id: 'cafe', companyName: '喫茶' } } };
  const domain = { appService: { coupon: { exchange: { history }, coupon: offers } } };
  const rows = getExchangeHistoryList({ domain } as unknown as AppState);
  expect(rows.map((row) => Object.values(row))).toEqual([
    ['1,234,567ポイント', '提携先ポイント', 'みどり', '', '2026/11/11 13:55'],
    ['0ポイント', '二次元コード', '', '', ''],
    ['1,000ポイント', '二次元コード', '喫茶', '', ''],
  ]);
});
