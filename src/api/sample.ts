import { sleep } from '@/platform/sleep';

/** How long the demonstration back end takes, as a real one would. */
const DELAY = 250;

const answer = async <Result>(result: Result, ...required: [unknown, string][]) => {
  await sleep(DELAY);
  const missing = required.find(([value]) => value === undefined || value === null || value === '');
  if (missing) throw new Error(missing[1]);
  return result;
};

const NO_WALLET = 'wallet id not found';
const NO_CASH = 'invalid cash';

/** A wallet and its coins for demonstrations. It lives in the app. */
export const sampleApi = {
  fetchWallet: (walletId?: string) =>
    answer({ ballance: { cash: 30000, bitcoin: 0.2, ethereum: 3 } }, [walletId, NO_WALLET]),
  depositCash: (walletId?: string, cash?: number) =>
    answer(cash, [walletId, NO_WALLET], [cash, NO_CASH]),
  withdrawCash: (walletId?: string, cash?: number) =>
    answer(cash, [walletId, NO_WALLET], [cash, NO_CASH]),
  fetchCoin: (walletId?: string) =>
    answer(
      {
        bitcoin: { symbol: 'btc', yesterdayPrice: 40310.3, price: 37910.5 },
        ethereum: { symbol: 'eth', yesterdayPrice: 2830.27, price: 3220.02 },
      },
      [walletId, NO_WALLET],
    ),
};
