import type { RuleSetting } from '../../../src/api/rule';
import type { Fields } from '../../context';

const EVERY_DAY = '0,1,2,3,4,5,6';
const HOUR = 3600;

/** The condition is true if a setting is invalid. */
const timeCheck = {
  start: {
    constraints: [{ condition: 'start >= end', message: 'Please check the start and end time.' }],
  },
};

interface Records {
  ruleTemplates: Fields[];
  /** By home. */
  ruleSettings: Record<string, RuleSetting[]>;
}

export const seeds = (): Records => ({
  ruleTemplates: createRuleTemplates(),
  ruleSettings: createRuleSettings(),
});

/** The kinds of sensor services. Times are hour times 100 plus minute. */
const createRuleTemplates = (): Fields[] => [
  toTemplate('kanni001', { start: 900, end: 1800, validations: timeCheck }),
  toTemplate('zaita003', { start: 0, end: 2400, hidden: ['week', 'start', 'end'] }),
  toTemplate('seika004', {
    start: 600,
    end: 2200,
    variable: { term: 6 * HOUR },
    validations: timeCheck,
  }),
  toTemplate('nechu005', { start: 0, end: 2400, hidden: ['week', 'start', 'end'] }),
  toTemplate('kanki006', { start: 0, end: 2400, hidden: ['week', 'start', 'end'] }),
];

const toTemplate = (id: string, more: object) => ({
  id,
  group: 'orvel',
  week: EVERY_DAY,
  variable: {},
  options: { mail: true },
  validations: {},
  hidden: [],
  ...more,
});

const createRuleSettings = (): Record<string, RuleSetting[]> => {
  const toSetting = (
    siteId: string,
    id: string,
    templateId: string,
    name: string,
    deviceId: string,
    sensorId: string,
    more: object = {},
  ): RuleSetting => ({
    id,
    siteId,
    templateId,
    name,
    enable: true,
    week: EVERY_DAY,
    start: 0,
    end: 2400,
    variable: {},
    options: {
      mail: true,
      mailToItems: [{ address: 'taro@mail.corvane.example', label: 'たろう' }],
    },
    deviceIdLimit: 6,
    deviceId,
    targetDevices: [sensorId],
    ...more,
  });
  const workday = { week: '1,2,3,4,5', start: 900, end: 1800 };
  const watching = { start: 600, end: 2200, variable: { term: 6 * HOUR } };
  return {
    homea: [
      toSetting('homea', '10', 'kanni001', '玄関の防犯', 'hub1', 'door1', workday),
      toSetting('homea', '9', 'kanki006', 'リビングの換気', 'hub2', 'co2a', { deviceIdLimit: 2 }),
    ],
    homed: [toSetting('homed', '21', 'kanni001', '勝手口の防犯', 'hubd', 'door2')],
    homee: [
      toSetting('homee', '31', 'seika004', '祖母の生活見守り', 'hube', 'bath1', watching),
      toSetting('homee', '32', 'zaita003', '祖母のお出かけ', 'hube', 'bag1'),
      toSetting('homee', '33', 'nechu005', '居間の熱中症', 'hube', 'living1'),
    ],
  };
};
