import { ORVEL_API } from '@/config/envMap';

import { toList, toRecord } from './answers';
import { apiWrapper } from './apiWrapper';
import { path } from './path';

/** A kind of sensor service, as the platform offers it. */
export interface RuleTemplate {
  id: string;
  week?: string[];
  start?: string;
  end?: string;
  variable?: { term?: unknown } & Record<string, unknown>;
  options?: { mail?: unknown };
  validations?: unknown;
  hidden?: boolean;
}

/** A sensor service as a member has set it up. */
export interface RuleSetting {
  id: string;
  siteId?: string;
  templateId: string;
  name?: string;
  targetDevices?: string[];
  [field: string]: unknown;
}

/** How a sensor service stands, with what its card shows. */
export interface RuleStatus {
  ruleId: string;
  executedAt?: number;
  app: {
    templateId: string;
    name: string;
    /** For some services a value and its name. */
    message: string | (string | number)[];
    color?: string;
    statusDate?: string;
  };
}

const toSetting = (data: unknown) => toRecord<RuleSetting>(data, 'id');

export const ruleApi = {
  createRuleSetting: async (siteId: string, body: Partial<RuleSetting>) =>
    toSetting(await apiWrapper.post(ORVEL_API, path`/sites/${siteId}/rule/settings`, { body })),
  updateRuleSetting: async (siteId: string, settingId: string, body: Partial<RuleSetting>) =>
    toSetting(
      await apiWrapper.put(ORVEL_API, path`/sites/${siteId}/rule/settings/${settingId}`, { body }),
    ),
  deleteRuleSetting: (siteId: string, settingId: string) =>
    apiWrapper.del(ORVEL_API, path`/sites/${siteId}/rule/settings/${settingId}`),
  fetchRuleSetting: async (siteId: string, settingId: string) =>
    toSetting(await apiWrapper.get(ORVEL_API, path`/sites/${siteId}/rule/settings/${settingId}`)),
  fetchRuleSettings: async (siteId: string) =>
    toList<RuleSetting>(
      await apiWrapper.get(ORVEL_API, path`/sites/${siteId}/rule/settings`),
      'id',
    ),
  fetchRuleStatus: async (siteId: string, id: string) =>
    toRecord<RuleStatus>(
      await apiWrapper.get(ORVEL_API, path`/sites/${siteId}/rule/status/${id}`),
      'ruleId',
      'app',
    ),
  fetchRuleStatuses: async (siteId: string) =>
    toList<RuleStatus>(
      await apiWrapper.get(ORVEL_API, path`/sites/${siteId}/rule/status`),
      'ruleId',
      'app',
    ),
};

export const ruleTemplateApi = {
  fetchRuleTemplate: async (templateId: string) =>
    toRecord<RuleTemplate>(
      await apiWrapper.get(ORVEL_API, path`/rule/templates/${templateId}`),
      'id',
    ),
  fetchRuleTemplates: async (group: string) =>
    toList<RuleTemplate>(
      await apiWrapper.get(ORVEL_API, '/rule/templates', { query: { group } }),
      'id',
    ),
};
