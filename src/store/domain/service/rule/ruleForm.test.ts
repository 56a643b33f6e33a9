import {
  toRuleDataFromRuleSetting,
  toRuleDataFromRuleTemplate,
  toRuleSettingData,
} from './ruleForm';
import { toClock, toDays, toTime, toWeek } from './ruleTimes';
import { validate } from './validate';

test.each([
  ['1,3,5', ['mon', 'wed', 'fri'], '1,3,5'],
  ['0,7', ['sun', 'sun'], '0,0'],
  ['', [], null],
  [null, [], null],
])('the week %p is read as %p and sent as %p', (week, days, sent) => {
  expect(toDays(week)).toEqual(days);
  expect(toWeek(toDays(week))).toBe(sent);
});

test.each([
  [0, '00:00'],
  [930, '09:30'],
  [2359, '23:59'],
  [2400, '2400'],
  [null, null],
])('the time %p is shown as %p and sent as it came', (time, clock) => {
  expect(toClock(time)).toBe(clock);
  expect(toTime(clock)).toBe(time);
});

describe('the fields of the form', () => {
  const toShown = (template: object) =>
    Object.keys(toRuleDataFromRuleTemplate({ ruleTemplate: template }).showItem);

  test('are those of the template, except the hidden ones', () => {
    const template = { id: 'seika004', start: 600, variable: { term: 1 }, options: {} };
    expect(toShown(template)).toEqual(['id', 'start', 'variable', 'options', 'term']);
    expect(toShown({ ...template, hidden: ['term', 'start'] })).not.toContain('term');
  });

  test('are only the mail while the template is unknown', () => {
    expect(toRuleDataFromRuleTemplate({})).toMatchObject({
      ruleName: 'サービス名未定',
      dayOfTheWeek: [],
      checkStart: null,
      checkEnd: null,
      showItem: { mail: true },
    });
    expect(toShown({})).toEqual(['mail']);
  });
});

test('sends a stored service back with only the edited fields changed', () => {
  const setting = {
    id: '10',
    name: ' 玄関 ',
    templateId: 'kanni001',
    enable: false,
    week: '1,5',
    start: 0,
    end: 2400,
    variable: { term: 10800, other: 1 },
    options: { mail: true, mailToItems: [] },
  };
  const form = toRuleDataFromRuleSetting({ ruleSetting: setting });
  expect(form.ruleName).toBe(' 玄関 ');
  expect(toRuleSettingData({ ...form, term: 21600, mail: false, deviceIdLimit: 6 })).toEqual({
    ...setting,
    name: '玄関',
    deviceIdLimit: 6,
    variable: { term: 21600, other: 1 },
    options: { mail: false, mailToItems: [] },
  });
});

describe('checks', () => {
  const late = { condition: 'start >= end', message: 'late' };
  const weekless = { condition: 'week == null', message: 'weekless' };
  const toData = (checkStart: string, checkEnd: string) =>
    toRuleSettingData({
      ...toRuleDataFromRuleTemplate({ ruleTemplate: { week: '1' } }),
      checkStart,
      checkEnd,
      term: 3600,
    });

  test('return the constraint whose condition is true', () => {
    const validations = { start: { constraints: [{ message: 'no condition' }, late] } };
    expect(validate(validations, toData('18:00', '09:00'))).toBe(late);
    expect(validate(validations, toData('09:00', '18:00'))).toBeNull();
  });

  test('follow the order of the fields in the setting', () => {
    const data = { ...toData('18:00', '09:00'), week: null };
    const validations = { start: { constraints: [late] }, week: { constraints: [weekless] } };
    expect(validate(validations, data)).toBe(weekless);
  });

  test('know only the names that belong to a setting', () => {
    const check = (condition: string) =>
      !!validate({ id: { constraints: [{ condition, message: '' }] } }, toData('09:00', '10:00'));
    expect(check('term === 3600 && ruleSettingData.start === 900 && variable.term == term')).toBe(
      true,
    );
    expect(check('targetDevices == null && sendMails == null')).toBe(true);
    expect(check('name == null || true')).toBe(false);
  });

  test('ignore fields that are not sent yet', () => {
    const always = { constraints: [{ condition: 'true', message: '' }] };
    const data = toData('09:00', '10:00');
    expect(validate({ targetDevices: always, siteId: always }, data)).toBeNull();
    expect(validate({ week: null, start: {} }, data)).toBeNull();
    expect(validate(null, data)).toBeNull();
  });
});
