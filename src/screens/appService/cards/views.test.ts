import { toBillView } from './billView';
import { toPointView } from './pointView';

const claim = {
  settlement_year_month: '202109',
  settlement_period: '8月1日〜8月31日',
  claim_money: '8,420',
  claim_money_unit: '円',
  electricity_usage: '286',
  approximate_flag: '0',
};
const settled = {
  name: '請求料金',
  value: '8,420',
  unit: '円',
  note: 'ご使用量　286kWh\n2021年9月分\n8月1日〜8月31日',
};

test.each([
  ['a settled bill', claim, settled],
  ['a flag that is a number', { ...claim, approximate_flag: 0 }, settled],
  ['an estimate', { ...claim, approximate_flag: '1' }, { ...settled, name: '概算料金' }],
  [
    'a month without values',
    { ...claim, claim_money: '－', claim_money_unit: '－', electricity_usage: '－' },
    { ...settled, value: 'ーーー', unit: '', note: settled.note.replace('286', '- - -') },
  ],
  [
    'a month whose values are left out',
    { ...claim, claim_money: null, claim_money_unit: null, electricity_usage: null },
    { ...settled, value: 'ーーー', unit: '', note: settled.note.replace('286', '- - -') },
  ],
  [
    'a month that is not charged yet',
    { ...claim, claim_money: '料金確定までお待ちください', settlement_year_month: '' },
    { ...settled, value: '未確定', note: settled.note.replace('2021年9月分', '- - - -年- -月分') },
  ],
  [
    'a response without a claim',
    undefined,
    {
      name: '概算料金',
      value: '0',
      unit: '円',
      note: 'ご使用量　0kWh\n- - - -年- -月分\n(-月-日〜-月-日)',
    },
  ],
])('returns the texts of the bill card for %s', (_, claim_info, view) =>
  expect(toBillView({ claim_info })).toEqual(view),
);

const UNKNOWN_MONTH = '- - - -年- -月分';

test.each([
  ['202109', '2021年9月分'],
  [202109, '2021年9月分'],
  ['－', UNKNOWN_MONTH],
  ['', UNKNOWN_MONTH],
  [null, UNKNOWN_MONTH],
  [undefined, UNKNOWN_MONTH],
])('shows the month %j of a bill as %s', (month, text) => {
  const claim_info = { ...claim, settlement_year_month: month as string };
  expect(toBillView({ claim_info }).note.split('\n')[1]).toBe(text);
});

describe('the point card', () => {
  beforeEach(() => jest.useFakeTimers({ now: new Date('2021-08-01T00:00:01+09:00') }));
  afterEach(() => jest.useRealTimers());

  const toBalance = (...parts: [points: number, date: string][]) => ({
    balance_point_total: 1234567,
    balance_list: {
      balance: parts.map(([balance_point, expire_date]) => ({ balance_point, expire_date })),
    },
  });

  test('shows the first points that expire after today, in the order of the response', () => {
    const balance = toBalance(
      [0, '20210901'],
      [5, '20210801'],
      [1090, '20240305'],
      [7, '20210803'],
    );
    expect(toPointView(balance)).toEqual({
      value: '1,234,567',
      unit: 'pt',
      note: '直近失効予定　1,090pt\n(2024年03月05日)',
    });
  });

  test.each([
    ['nothing expires', toBalance([5, '20210731']), '1,234,567'],
    ['there is no balance', {}, '0'],
  ])('has no date when %s', (_, balance, value) =>
    expect(toPointView(balance)).toMatchObject({ value, note: '直近失効予定　0pt\n(-年-月-日)' }),
  );
});
