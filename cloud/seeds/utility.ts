import type { Clock } from '../clock';
import { subOf } from './accounts';

const toDate = (seconds: number) =>
  new Date((seconds + 9 * 3600) * 1000).toISOString().slice(0, 10).replaceAll('-', '');

/** Contracts, bills and points of the member's own home. */
export const createUtility = (clock: Clock) => {
  const toContract = (serial: string, name: string, plan: string) => ({
    contract_no_section: '01',
    contract_no_serial: serial,
    contract_no_type: '1',
    contract_date: '20240401',
    keiyaku_meigi: name,
    todofu_kenmei: 'みなと県',
    jusho_shichoson: 'みなと市',
    jusho_choaza_chomei: 'さくら町',
    jusho_cho_bango: '1-2-3',
    kyokyuchiten_tokutei_bango: `03000000000000000${serial.slice(-5)}`,
    keiyaku_shubetsu_mei: plan,
    jiyuka_ryokin_hanbetsu_code: '1',
  });
  const month = toDate(clock.day(-25)).slice(0, 6);
  const toBill = (money: string, usage: string, flag = '0') => ({
    current_settlement: {},
    electricity_usage_flag: '1',
    claim_info: {
      settlement_year_month: month,
      settlement_period: `${Number(month.slice(4))}月1日〜${Number(month.slice(4))}月30日`,
      claim_money: money,
      claim_money_unit: '円',
      electricity_usage: usage,
      electricity_usage_unit: 'kWh',
      approximate_flag: flag,
    },
  });
  return {
    contracts: {
      homea: [
        toContract('0000100001', 'やまだ はなこ', 'くらしプラン'),
        toContract('0000100002', 'やまだ はなこ', '夜トクプラン'),
        toContract('0000100003', 'やまだ たろう', '動力プラン'),
      ],
    },
    bills: {
      '0000100001': toBill('8,420', '286'),
      '0000100002': toBill('3,150', '120'),
      '0000100003': toBill('12,600', '410', '1'),
    },
    balances: {
      homea: {
        balance_point_total: 1250,
        balance_list: {
          balance: [
            { balance_point: 300, expire_date: toDate(clock.day(40)) },
            { balance_point: 950, expire_date: toDate(clock.day(130)) },
          ],
        },
      },
    },
    derms: {
      [subOf('hanako')]: {
        savingUsage: 12.4,
        positiveUsage: 8.1,
        allPoint: 420,
        curPoint: 120,
        memberType: '1',
        addInfo: {},
      },
    },
    electricityContracts: [
      { locationId: '0300000000000000000001', drTarget: '1', detail: { plan: 'くらしプラン' } },
    ],
    appState: {
      showForceUpdateDialog: false,
      setInit: { appUpdateDetail: '' },
      campaignHistory: [],
    },
  };
};
