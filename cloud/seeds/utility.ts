import type { BillAnswer, ContractInfo, Coupon } from '../../src/api/appService';
import type { Clock } from '../clock';
import type { CloudStore, Demand } from '../store';
import { subOf } from './accounts';
import { toPictureUrl } from './pictures';
import { toDateText, toMonthStart } from './time';

const DAY = 86400;
const HOUR = 3600;

interface ContractSeed {
  siteId: string;
  serial: string;
  name: string;
  plan: string;
  money: string;
  usage: string;
  isApproximate?: boolean;
}

const contracts: ContractSeed[] = [
  {
    siteId: 'homea',
    serial: '0000100001',
    name: '山田 花子',
    plan: 'くらしプラン',
    money: '8,420',
    usage: '286',
  },
  {
    siteId: 'homea',
    serial: '0000100002',
    name: '山田 花子',
    plan: '夜トクプラン',
    money: '3,150',
    usage: '120',
  },
  {
    siteId: 'homea',
    serial: '0000100003',
    name: '山田 太郎',
    plan: '動力プラン',
    money: '12,600',
    usage: '410',
    isApproximate: true,
  },
  {
    siteId: 'homeg',
    serial: '0000200001',
    name: '佐藤 一郎',
    plan: 'くらしプラン',
    money: '料金確定までお待ちください',
    usage: '－',
  },
  {
    siteId: 'homeh',
    serial: '0000300001',
    name: '鈴木 春子',
    plan: 'ひとり暮らしプラン',
    money: '4,310',
    usage: '138',
  },
  {
    siteId: 'homej',
    serial: '0000400001',
    name: '高橋 栄子',
    plan: 'くらしプラン',
    money: '6,980',
    usage: '231',
  },
];

const toSupplyPoint = (serial: string) => `030000000000${serial}`;

const toContract = ({ serial, name, plan }: ContractSeed): ContractInfo => ({
  contract_no_section: '01',
  contract_no_serial: serial,
  contract_no_type: '1',
  contract_date: '20240401',
  keiyaku_meigi: name,
  todofu_kenmei: '東京都',
  jusho_shichoson: '港区',
  jusho_choaza_chomei: '芝公園',
  jusho_cho_bango: '1-2-3',
  kyokyuchiten_tokutei_bango: toSupplyPoint(serial),
  keiyaku_shubetsu_mei: plan,
  jiyuka_ryokin_hanbetsu_code: '1',
});

/** What the utility keeps of its customers. */
export const createUtility = (clock: Clock) => {
  // The last month that has ended is the one that is billed.
  const monthStart = toMonthStart(clock.seconds(), -1);
  const monthEnd = toMonthStart(clock.seconds()) - DAY;
  const toDay = (seconds: number) => {
    const text = toDateText(seconds);
    return `${Number(text.slice(4, 6))}月${Number(text.slice(6))}日`;
  };
  const toBill = ({ money, usage, isApproximate }: ContractSeed): BillAnswer => ({
    current_settlement: toDateText(monthStart).slice(0, 6),
    electricity_usage_flag: '1',
    claim_info: {
      settlement_year_month: toDateText(monthStart).slice(0, 6),
      settlement_period: `${toDay(monthStart)}〜${toDay(monthEnd)}`,
      claim_money: money,
      // A month that isn't charged yet has no unit either.
      claim_money_unit: usage === '－' ? usage : '円',
      electricity_usage: usage,
      electricity_usage_unit: 'kWh',
      approximate_flag: isApproximate ? '1' : '0',
    },
  });

  const siteIds = [...new Set(contracts.map(({ siteId }) => siteId))];
  const toBalance = (first: number, second: number) => ({
    balance_point_total: first + second,
    balance_list: {
      balance: [
        { balance_point: first, expire_date: toDateText(clock.day(40)) },
        { balance_point: second, expire_date: toDateText(clock.day(130)) },
      ],
    },
  });

  return {
    contracts: Object.fromEntries(
      siteIds.map((id) => [id, contracts.filter(({ siteId }) => siteId === id).map(toContract)]),
    ),
    bills: Object.fromEntries(contracts.map((seed) => [seed.serial, toBill(seed)])),
    // The newest customer has none yet.
    balances: { homea: toBalance(300, 950), homeh: toBalance(120, 0), homej: toBalance(0, 480) },
    coupons,
    shops: {
      SHOP0001: { id: 'shop1', name: '駅前店' },
      SHOP0002: { id: 'shop2', name: 'さくら通り店' },
    },
    giftHistory: {
      homea: [
        {
          id: 'exchange1',
          point: 1000,
          exchangeType: 'coupon',
          giftId: 'coupon1',
          giftName: 'コーヒーのクーポン',
          companyName: '喫茶ひだまり',
          shopId: 'shop1',
          shopName: '駅前店',
          siteId: 'homea',
          ticketedAt: clock.seconds() - 18 * DAY,
        },
      ],
    },
    ...createChallenges(clock),
  };
};

const coupons: Coupon[] = [
  {
    id: 'coupon1',
    companyId: 'company1',
    companyName: '喫茶ひだまり',
    code: 'HIDAMARI01',
    exchangeType: 'coupon',
    name: 'コーヒーのクーポン',
    description: '全国のお店で、お会計に使えます。',
    image: toPictureUrl('cup'),
    detailContent: { image: toPictureUrl('cup'), url: '$cloud/support/tips/cafe' },
    ticketingImage: toPictureUrl('cup'),
  },
  {
    id: 'coupon2',
    companyId: 'company2',
    companyName: 'みどりマーケット',
    code: 'MIDORI0001',
    exchangeType: 'point',
    name: 'みどりポイント',
    description: 'お買い物のポイントに交換できます。',
    image: toPictureUrl('basket'),
    detailContent: { image: toPictureUrl('basket'), url: '$cloud/support/tips/market' },
  },
  {
    id: 'coupon3',
    companyId: 'company3',
    companyName: '提携ポイントA',
    code: 'PARTNERA01',
    exchangeType: 'external',
    name: '提携ポイントA',
    description: '提携先のページで交換できます。',
    image: '',
    externalOption: 'PX_EXCHANGE_A',
  },
];

type Challenges = Pick<
  CloudStore,
  'energyUsers' | 'electricityContracts' | 'appState' | 'campaigns' | 'demands'
>;

const createChallenges = (clock: Clock): Challenges => {
  const now = clock.seconds();
  const hour = now - (now % HOUR);
  const toDemand = (id: string, hours: number, more: Partial<Demand>): Demand => ({
    drDemandId: id,
    drType: '2',
    start: hour + hours * HOUR,
    end: hour + (hours + 1) * HOUR,
    accepted: 0,
    status: 0,
    baseline: 1.24,
    usage: null,
    savingUsage: null,
    overUsage: null,
    point: null,
    pointMax: 20,
    pointPerKwh: 10,
    pointType: 'perUnit',
    displayMode: 0,
    displayedAt: hour - DAY,
    ...more,
  });
  const campaign = {
    id: 'campaign1',
    type: '1',
    title: '太陽光パネルの見学会',
    displayedAt: now - 5 * DAY,
    expiredAt: now + 25 * DAY,
    status: 'during',
    priority: 1,
    targetContracts: ['1'],
    cardImg: 'public/admin/campaign/panels.jpeg',
    campaignHistoryByUser: null,
  };
  const supplyPoint = toSupplyPoint('0000100001');

  return {
    energyUsers: {
      [subOf('hanako')]: {
        addrId: '000000000001',
        termsVer: 3,
        termsAgreedAt: 20240401,
        savingUsage: 12.4,
        positiveUsage: 8.1,
        allPoint: 420,
        curPoint: 60,
        memberType: '1',
        addInfo: { houseType: 1, carType: 1, waterheaterType: 1, boilupType: 1, pvessType: 4 },
      },
    },
    electricityContracts: {
      [subOf('hanako')]: [
        {
          id: '0000100001',
          locationId: supplyPoint,
          drTarget: '1',
          detail: { plan: '01-0000100001-1' },
          serviceStart: now - 900 * DAY,
          serviceEnd: null,
          servicePost: '1050011',
          areaCode: '03',
        },
      ],
    },
    appState: {
      showForceUpdateDialog: false,
      setInit: {
        strTime: now,
        createdAt: now,
        appInitPoint: 100,
        homeSiteInfo: [],
        detail: {},
        appVersion: '1.1.0',
        appUpdateDetail: '・ホームの表示を見やすくしました\n・お知らせが早く届くようになりました',
        emissionFactor: '0.503',
        emissionFactorPositive: '0.503',
      },
      campaignHistory: [campaign],
    },
    campaigns: {
      [campaign.id]: {
        title: campaign.title,
        expiredAt: campaign.expiredAt,
        status: campaign.status,
        contents: {
          header: 'キャンペーン',
          message: '屋根の発電所を、職員の案内で見学できます。\n\n参加は無料です。',
          topImage: campaign.cardImg,
          buttonName: '参加する',
          link: { url: '$cloud/support/tips/panels', label: '会場への行き方' },
          surveys: [
            { type: 'radio', question: '参加する人数', required: true, items: ['1人', '2人'] },
            { type: 'elecContractId', question: 'ご契約', required: true, items: [] },
            { type: 'text', question: 'ご質問', required: false, items: [] },
          ],
        },
        campaignHistoryByUser: null,
      },
    },
    demands: {
      [subOf('hanako')]: [
        toDemand('demand1', 20, { displayMode: 1, pointPerKwh: 30 }),
        toDemand('demand2', 3, {}),
        toDemand('demand3', 2, { accepted: 1 }),
        toDemand('demand4', -2, { accepted: 1 }),
        toDemand('demand5', -26, {
          accepted: 1,
          status: 1,
          usage: 1.9,
          savingUsage: 0.66,
          point: 7,
        }),
        toDemand('demand6', -50, { accepted: 1, status: 2, usage: 1.1, overUsage: 0.14, point: 0 }),
        toDemand('demand7', -74, {}),
      ],
    },
  };
};
