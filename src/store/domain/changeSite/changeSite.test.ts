import isSame from 'fast-deep-equal';

import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { forgetCalls } from '@/store/runtime/cacheCaller';
import { until, withCloud } from '@/store/testing/signedIn';

const { appService, externalService, service, weather } = domain.selectors;
const { fetchMain } = domain.actions.main;
const { changeSite } = domain.actions.changeSite;
const { saveSelectedSiteId } = core.actions.site;

const member = withCloud();
beforeEach(forgetCalls);

type Store = Awaited<ReturnType<typeof member.signIn>>;

/** Gives the second home the same kinds of data as the first one, with other values. */
const furnish = () => {
  const { links, contracts, bills, balances, customs } = member.cloud.store;
  const own = Object.values(links).find(({ serviceId }) => serviceId === 'corvane_lumadex')!;
  links.second = { ...own, id: 'second', siteId: 'homeb', authKey: 'second' };
  contracts.homeb = [{ ...contracts.homea![0]!, contract_no_serial: '0000900001' }];
  const bill = bills['0000100001']!;
  bills['0000900001'] = { ...bill, claim_info: { ...bill.claim_info, claim_money: '5,050' } };
  balances.homeb = { balance_point_total: 77, balance_list: { balance: [] } };
  for (const id of ['homea', 'homeb']) customs[id] = [{ id, serviceId: 'mimamori01' }];
};

/** Returns one value from each source of the selected home's cards. */
const look = ({ getState }: Store) => {
  const state = getState();
  const { visualize } = appService.visualize;
  const isBilled = visualize.cardStatus(state, { kind: 'electricityBill' }) === 'normal';
  return {
    // The id of the first card: more cards may follow it.
    card: service.service.getAllCardMap(state).advertisementList[0]?.id,
    watch: appService.mimamori.mimamori.mimamori(state).id,
    contracts: appService.contract.contract(state).length,
    bill: isBilled ? visualize.electricityBill(state).claim_info?.claim_money : undefined,
    points: appService.pointInfo.point.point(state).balance_point_total,
    months: Object.values(externalService.enertalk.getMainMonthlyUsage(state)).filter(isRecord)
      .length,
    link: externalService.enertalk.getHeaders(state).authKey,
    weather: weather.getWeatherData(state).id,
  };
};

/** The map of months also contains `id` and `readAt`. */
const isRecord = (value: unknown) => typeof value === 'object';

const homes = {
  homea: {
    card: 'advertisement_ad2',
    watch: 'homea',
    contracts: 3,
    bill: '8,420',
    points: 1250,
    months: 2,
    link: 'keyenertalkhomea',
    weather: 'homea',
  },
  homeb: {
    card: 'advertisement_ad1',
    watch: 'homeb',
    contracts: 1,
    bill: '5,050',
    points: 77,
    // Its meter was installed recently.
    months: 1,
    link: 'keyenertalkhomeb',
    weather: 'homeb',
  },
};

test.each([
  ['links', /homea[/]externals$/],
  ['watch', /homea[/]customs$/],
  ['cards', /homea[/]home$/],
  ['meter', /meterhanako[/]usages[/]billing$/],
  ['meter, after all data of the next home', /meterhanako[/]usages[/]billing$/, true],
  ['contracts', /user_view_contracts$/],
  ['details of a contract', /contract_info$/],
  ['bill', /contract_index$/],
  ['points', /point_balances$/],
  ['weather', /[/]weather$/],
  ['air quality', /[/]feed[/]/],
])(
  'keeps the data of two homes apart if a response for the former home is late: %s',
  async (_, path, isLast = false) => {
    const store = await member.signIn('hanako');
    furnish();
    const has = (id: keyof typeof homes) => isSame(look(store), homes[id]);
    void store.dispatch(fetchMain.request({ isForce: true }));
    await until(() => has('homea'));

    member.cloud.clearRequests();
    const respond = member.cloud.answer({ path, isHeld: true, times: 1 });
    const respondToNext = member.cloud.answer({ path: /homeb[/]externals$/, isHeld: true });
    void store.dispatch(fetchMain.request({ isForce: true }));
    await until(() => member.cloud.requests({ path }).length);
    await store.dispatch(changeSite.request('homeb'));
    expect(Object.values(look(store)).filter(Boolean)).toEqual([]);
    const expectNothingBut = (own: object) => {
      const foreign = Object.values(look(store)).filter((value) => value && !isIn(value, own));
      expect(foreign).toEqual([]);
    };
    if (isLast) {
      respondToNext();
      await until(() => has('homeb'));
    }
    respond();
    await member.untilHandled();
    expectNothingBut(homes.homeb);
    respondToNext();
    await until(() => has('homeb'));

    store.dispatch(saveSelectedSiteId('homea'));
    expectNothingBut(homes.homea);
  },
);

const isIn = (value: unknown, record: object) => Object.values(record).includes(value);
