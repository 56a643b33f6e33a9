import type { RuleSetting, RuleStatus, RuleTemplate } from '@/api/rule';

import type { CoreRoot } from '../../../core/state';

type BySite<Item> = Record<string, { byRuleId?: Record<string, Item> }>;

export interface RuleState {
  ruleTemplate: {
    /** In the order in which they are offered. */
    ids: string[];
    /**
     * Includes templates that are no longer offered: services made from them still run. Null if the
     * server had deleted the template before this phone stored it.
     */
    byTemplateId: Record<string, RuleTemplate | null>;
  };
  ruleSetting: { bySiteId: BySite<RuleSetting> };
  ruleStatus: { bySiteId: BySite<RuleStatus> };
}

export const initialRuleState: RuleState = {
  ruleTemplate: { ids: [], byTemplateId: {} },
  ruleSetting: { bySiteId: {} },
  ruleStatus: { bySiteId: {} },
};

export interface RuleRoot extends CoreRoot {
  domain: { service: { rule: RuleState } };
}
