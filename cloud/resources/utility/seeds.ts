import type { BillResponse, ContractInfo, PointBalanceResponse } from '../../../src/api/appService';
import type { Clock } from '../../clock';
import { toDateText, toMonthStart } from '../../time';

const DAY = 86400;

interface ContractSeed {
  siteId: string;
  serial: string;
  name: string;
  plan: string;
  money: string;
  usage: string;
  isApproximate?: boolean;
  rateCode?: string;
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
    rateCode: '3',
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

export const toSupplyPoint = (serial: string) => `030000000000${serial}`;

const toContract = ({ serial, name, plan, rateCode = '1' }: ContractSeed): ContractInfo => ({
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
  jiyuka_ryokin_hanbetsu_code: rateCode,
});

interface Records {
  /** By home. */
  contracts: Record<string, ContractInfo[]>;
  /** By the contract's serial number. */
  bills: Record<string, BillResponse>;
  /** By home. */
  balances: Record<string, PointBalanceResponse>;
}

/** The utility's records of its customers. */
export const seeds = (clock: Clock): Records => {
  // Bills are for the last month that has ended.
  const monthStart = toMonthStart(clock.seconds(), -1);
  const monthEnd = toMonthStart(clock.seconds()) - DAY;
  const toDay = (seconds: number) => {
    const text = toDateText(seconds);
    return `${Number(text.slice(4, 6))}月${Number(text.slice(6))}日`;
  };
  const toBill = ({ money, usage, isApproximate }: ContractSeed): BillResponse => ({
    current_settlement: toDateText(monthStart).slice(0, 6),
    electricity_usage_flag: '1',
    claim_info: {
      settlement_year: toDateText(monthStart).slice(0, 6),
      settlement_period: `${toDay(monthStart)}〜${toDay(monthEnd)}`,
      claim_money: money,
      // A month that isn't charged yet has no unit either.
      claim_unit: usage === '－' ? usage : '円',
      electricity_usage: usage,
      electricity_usage_unit: 'kwh',
      approximate_flag: isApproximate ? 1 : 0,
    },
  });

  const siteIds = [...new Set(contracts.map(({ siteId }) => siteId))];
  const toBalance = (...parts: number[]) => ({
    balance_point_total: parts.reduce((sum, part) => sum + part),
    balance_list: {
      balance: parts.map((balance_point, index) => ({
        balance_point,
        expire_date: toDateText(clock.day(40 + 90 * index)),
      })),
    },
  });

  return {
    contracts: Object.fromEntries(
      siteIds.map((id) => [id, contracts.filter(({ siteId }) => siteId === id).map(toContract)]),
    ),
    bills: Object.fromEntries(contracts.map((seed) => [seed.serial, toBill(seed)])),
    // The newest customer has no points yet.
    balances: { homea: toBalance(300, 950), homeh: toBalance(120), homej: toBalance(0, 480) },
  };
};
