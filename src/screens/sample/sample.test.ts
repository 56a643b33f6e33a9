import { apiClients } from '@/api/apiClients';
import { NavigationService } from '@/platform/navigation';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { until, withCloud } from '@/store/testing/signedIn';

import { coin, selectBallanceMap } from './selectors';

const { appService, service, uiScreen } = domain.actions;
const { fetchWallet, depositCash, withdrawCash } = appService.sampleWallet.wallet;
const { allCardMap } = domain.selectors.appService.app;

const member = withCloud();
const back = jest.spyOn(NavigationService, 'back').mockReturnValue();
afterAll(() => jest.restoreAllMocks());

const start = async () => {
  const store = await member.signIn('haruko');
  const read = () => ({
    wallet: selectBallanceMap(store.getState()),
    coins: allCardMap(store.getState()).sampleCoinCardList.map((item) =>
      coin(store.getState(), { item }),
    ),
  });
  const visit = async (siteId: string) => {
    store.dispatch(core.actions.site.saveSelectedSiteId(siteId));
    store.dispatch(service.service.fetchServices.request());
    await until(() => store.getState().domain.appService.sampleCoin.card.bySiteId[siteId]);
  };
  const dialog = async (title: string) => {
    const find = () => domain.selectors.uiScreen.dialog.dialogProps(store.getState());
    await until(() => find().visible && find().title === title);
    return find().content;
  };
  return { store, read, visit, dialog };
};

test('calculates the value of a wallet to the cent', async () => {
  const fetchCoin = jest.spyOn(apiClients.sample, 'fetchCoin');
  const { store, read, visit } = await start();
  await visit('homeh');
  expect(fetchCoin).not.toHaveBeenCalled();
  expect(read().coins).toEqual([]);

  await visit('homef');
  expect(read().coins).toEqual([{}, {}]);
  await until(() => read().coins[0]!.price);
  expect(read().coins).toMatchObject([
    { itemId: 'bitcoin', isIncreased: false, diffPrice: 2399.8 },
    { itemId: 'ethereum', isIncreased: true, diffPrice: 389.75 },
  ]);
  store.dispatch(fetchWallet({ walletId: 'wallet1' }));
  await until(() => read().wallet.bitcoin);
  const worth = Object.entries(read().wallet).map(([key, { ballance }]) => [key, ballance]);
  expect(worth).toEqual([
    ['total', 47242.16],
    ['cash', 30000],
    ['bitcoin', 7582.1],
    ['ethereum', 9660.06],
  ]);
});

test("shows cards without prices, and no error, if the prices can't be loaded", async () => {
  const report = jest.spyOn(console, 'error');
  jest.spyOn(apiClients.sample, 'fetchCoin').mockRejectedValueOnce(new Error('out of order'));
  const { store, read, visit } = await start();
  await visit('homef');
  const record = () => store.getState().domain.appService.sampleCoin.coin.fetchCoin;
  await until(() => record().failure);
  expect(record()).toMatchObject({ loading: false, error: { message: 'out of order' } });
  expect(read().coins).toEqual([{}, {}]);
  expect(report).not.toHaveBeenCalled();
});

test('transfers money once after a confirm, and never an invalid amount', async () => {
  const { store, read, dialog } = await start();
  const answer = (isYes: boolean) =>
    store.dispatch(uiScreen.dialog[isYes ? 'confirm' : 'cancel']());
  const send = (transfer: typeof depositCash | typeof withdrawCash, cash: number) =>
    store.dispatch(transfer({ walletId: 'wallet1', cash }));

  send(depositCash, 0.1);
  send(depositCash, 0.1);
  expect(await dialog('Deposit?')).toBe('Do you want to deposit 0.1 USD?');
  answer(true);
  await dialog('Deposit Success!');
  expect(back).not.toHaveBeenCalled();
  answer(false);
  expect(back).toHaveBeenCalledTimes(1);

  send(depositCash, 0.2);
  answer(false);
  send(withdrawCash, 1);
  await dialog('Withdraw?');
  answer(true);
  await dialog('Withdraw Success!');
  answer(false);
  expect(read().wallet.cash).toEqual({ ballance: -0.9 });

  for (const amount of [0, NaN]) {
    send(withdrawCash, amount);
    answer(true);
    await dialog('Withdraw Failure!');
    answer(false);
  }
  expect(read().wallet.cash).toEqual({ ballance: -0.9 });
  expect(back).toHaveBeenCalledTimes(2);
});
