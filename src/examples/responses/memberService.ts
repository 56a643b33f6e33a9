import { SUPPLY_POINT, toExampleUrl } from '../invented';

export const mockVisualize = {
  current_settlement: '202611',
  electricity_usage_flag: '0',
  claim_info: {
    settlement_year: '202611',
    settlement_period: '11月1日〜11月30日',
    claim_money: '12,345',
    claim_unit: '円',
    approximate_flag: 0,
    claim_money_diff_category: 1,
    claim_money_diff: '+1,234',
    claim_money_diff_unit: '円',
    electricity_usage: '321',
    electricity_usage_unit: 'kwh',
    electricity_usage_diff_category: 1,
    // The member service spells these two names like this.
    electricty_usage_diff: '+21',
    electricty_usage_diff_unit: 'kwh',
  },
};

export const mockPointBalance = {
  balance_point_total: 3456,
  balance_list: {
    balance: [
      { balance_point: 0, expire_date: '20221231' },
      { balance_point: 1456, expire_date: '20230228' },
      { balance_point: 2000, expire_date: '20261031' },
    ],
  },
};

export const mockWeblink = { move_screen_url: toExampleUrl('member') };

const toNumber = (section: string, serial: string, type: string) => ({
  contract_no_section: section,
  contract_no_serial: serial,
  contract_no_type: type,
  contract_date: '20240401',
});

export const mockContract = {
  contract_list: {
    user_view_contract_list: {
      user_view_contract: [
        toNumber('01', '9001', 'A01'),
        toNumber('02', '9002', 'A02'),
        toNumber('03', '9003', 'A03'),
      ].map((number) => ({ ...number, view_status: '00' })),
    },
  },
  contract_info: {
    ...toNumber('03', '9003', 'A01'),
    kanri_system_kubun: '1',
    keiyaku_meigi: '見本 太郎',
    todofu_kenmei: '見本県',
    jusho_shichoson: '見本市',
    jusho_choaza_chomei: '中央1丁目',
    jusho_cho_bango: '2-3',
    jusho_apart_bango: '4',
    apart_mei: '見本ハイツ',
    jusho_heya_bango: '101',
    keiyakusha_renrakusaki_kubun1: '1',
    keiyakusha_shigaikyo_kuban1: '000',
    keiyakusha_shinaikyo_kuban1: '0000',
    keiyakusha_kanyusha_bango1: '0000',
    kyokyuchiten_tokutei_bango: SUPPLY_POINT,
    keiyaku_yoryo: 40,
    keiyaku_shubetsu_mei: 'ファミリープラン',
    jukyu_kaitori_kubun: '1',
    jiyuka_ryokin_hanbetsu_code: '1',
  },
};
