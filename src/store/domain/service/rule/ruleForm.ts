import type { RuleSetting, RuleTemplate } from '@/api/rule';
import { MODE } from '@/config/constants';
import { tName } from '@/translations';

import { findRuleData } from './ruleData';
import { toClock, toDays, toTime, toWeek, type DayKey } from './ruleTimes';

/** A sensor service as screens show and change it. */
export interface RuleFormData extends Pick<RuleTemplate, 'validations'> {
  id?: string;
  templateId?: string;
  isActive?: boolean;
  ruleName?: string;
  dayOfTheWeek: DayKey[];
  /** "HH:mm"; 2400 and more are written as they are. */
  checkStart: string | null;
  checkEnd: string | null;
  variable?: RuleSetting['variable'];
  options?: RuleSetting['options'];
  /** The fields that the form shows. */
  showItem: Record<string, true>;
  /** The hub that runs the service. */
  deviceId?: string;
  targetDevices?: string[];
}

/** Adds the fields that only the form for a service has. */
export interface RuleForm extends RuleFormData {
  term?: number;
  mail?: boolean;
  deviceIdLimit?: number;
}

const toShownItems = (template: Partial<RuleTemplate>): Record<string, true> => {
  const { variable, options, hidden } = template;
  return Object.fromEntries(
    [template, variable ?? {}, options ?? { mail: true }]
      .flatMap((fields) => Object.keys(fields))
      .filter((name) => !hidden?.includes(name))
      .map((name) => [name, true]),
  );
};

const toFormTimes = ({ week, start, end }: Pick<RuleTemplate, 'week' | 'start' | 'end'>) => ({
  dayOfTheWeek: toDays(week),
  checkStart: toClock(start),
  checkEnd: toClock(end),
});

/** Returns a new service with the defaults of its template. */
export const toRuleDataFromRuleTemplate = ({
  ruleTemplate = {},
}: {
  ruleTemplate?: Partial<RuleTemplate>;
}): RuleFormData => ({
  templateId: ruleTemplate.id,
  isActive: true,
  ruleName: tName(findRuleData(ruleTemplate.id).title),
  ...toFormTimes(ruleTemplate),
  variable: ruleTemplate.variable,
  validations: ruleTemplate.validations,
  showItem: toShownItems(ruleTemplate),
});

export const toRuleDataFromRuleSetting = ({
  ruleSetting,
  ruleTemplate = {},
}: {
  ruleSetting: Partial<RuleSetting>;
  ruleTemplate?: Partial<RuleTemplate>;
}): RuleFormData => ({
  id: ruleSetting.id,
  templateId: ruleSetting.templateId,
  isActive: ruleSetting.enable,
  ruleName: ruleSetting.name,
  ...toFormTimes(ruleSetting),
  variable: ruleSetting.variable ?? {},
  validations: ruleTemplate.validations,
  options: ruleSetting.options ?? {},
  showItem: toShownItems(ruleTemplate),
  deviceId: ruleSetting.deviceId,
  targetDevices: ruleSetting.targetDevices ?? undefined,
});

/** Returns the data to send, without the home, the hub and the sensors. Checks follow its order. */
export const toRuleSettingData = (form: RuleForm) => ({
  id: form.id,
  name: form.ruleName?.trim(),
  deviceIdLimit: form.deviceIdLimit,
  templateId: form.templateId,
  enable: form.isActive,
  week: toWeek(form.dayOfTheWeek),
  start: toTime(form.checkStart),
  end: toTime(form.checkEnd),
  variable: { ...form.variable, term: form.term },
  options: { ...form.options, mail: form.mail },
});

interface HubSource {
  mode?: string;
  data: Pick<RuleFormData, 'deviceId'>;
  sensor?: { parentId?: string | null };
  /** The hub that the member has chosen for a new service. */
  orvelId?: string | null;
}

/** Returns the hub that runs a service, or will run a new one. */
export const toParentDeviceId = ({ mode, data, sensor, orvelId }: HubSource) =>
  mode === MODE.TYPE.UPDATE ? data.deviceId : orvelId || sensor?.parentId;
