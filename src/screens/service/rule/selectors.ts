import { createSelector } from '@reduxjs/toolkit';

import { MODE } from '@/config/constants';
import { orExample } from '@/examples';
import { core } from '@/store/core';
import { CORE_CONSTANT } from '@/store/core/constant';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import {
  findRuleData,
  ruleList,
  RULE_SERVICES_BY_SENSOR,
} from '@/store/domain/service/rule/ruleData';
import {
  toRuleDataFromRuleSetting,
  toRuleDataFromRuleTemplate,
} from '@/store/domain/service/rule/ruleForm';
import { isAliasEmail } from '@/store/domain/user/username';

interface ServiceItem {
  id?: string;
  templateId?: string;
}

interface Choice {
  item?: ServiceItem;
  mode?: string;
  ruleId?: string;
  /** The model of the sensor that a service is set up for. */
  model?: string;
}

/** Missing values come from the route's parameters. */
interface RuleInputs extends Choice {
  route?: { params?: Choice };
}

/** The template of a service, with its possible settings. Null if the server has deleted it. */
export const getTemplate = (state: AppState, { item, route }: RuleInputs) => {
  const { templateId, id } = item ?? route?.params?.item ?? {};
  const templates = domain.selectors.service.rule.getRuleTemplateByTemplateId(state);
  return templates[templateId ?? id ?? ''];
};

/** The form's values: those of the stored service, or the template's defaults for a new one. */
export const getRuleSettingData = orExample(
  createSelector(
    [
      (_: AppState, { mode, route }: RuleInputs) => mode ?? route?.params?.mode,
      (state: AppState, inputs: RuleInputs) =>
        domain.selectors.service.rule.getRuleSetting(state, inputs),
      (state: AppState, inputs: RuleInputs) => getTemplate(state, inputs) ?? undefined,
    ],
    (mode, ruleSetting, ruleTemplate) =>
      mode === MODE.TYPE.UPDATE
        ? toRuleDataFromRuleSetting({ ruleSetting, ruleTemplate })
        : toRuleDataFromRuleTemplate({ ruleTemplate }),
  ),
  ({ mockRuleSetting }) => mockRuleSetting,
);

const toSensorModel = (_: AppState, { model, route }: RuleInputs) => model ?? route?.params?.model;

/** The services for the model of the sensor, in the order of the server. */
export const getRuleTemplateList = orExample(
  createSelector(
    [(state: AppState) => domain.selectors.service.rule.getRuleTemplateIds(state), toSensorModel],
    (ids, model = '') =>
      ids.filter((id) => RULE_SERVICES_BY_SENSOR[model]?.includes(id)).map(findRuleData),
  ),
  () => ruleList,
);

const { ORVEL_MODEL_BY_SENSOR } = CORE_CONSTANT.DEVICE;

/** The hubs whose model supports the sensor. */
export const getFittingHubs = createSelector(
  [(state: AppState) => core.selectors.device.getOrvelList(state), toSensorModel],
  (hubs, sensorModel) => {
    const models: Partial<Record<string, readonly string[]>> = ORVEL_MODEL_BY_SENSOR;
    return hubs.filter(({ model }) => models[sensorModel ?? '']?.includes(model));
  },
);

/** The hubs that support the sensor and are connected. */
export const getConnectalbeDeviceList = createSelector([getFittingHubs], (hubs) =>
  hubs.filter(({ status }) => status !== undefined && status >= 0),
);

/** The members who can get emails. Some have signed up with a phone number instead. */
export const getSendMailMembers = createSelector(
  [(state: AppState) => domain.selectors.sharedSite.members.getMembers(state)],
  (members) => members.filter(({ email }) => !isAliasEmail(email)),
);
