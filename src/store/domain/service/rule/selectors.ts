import { createSelector } from '@reduxjs/toolkit';

import type { RuleSetting, RuleStatus } from '@/api/rule';

import { toCardId } from '../../cardId';
import { DOMAIN_CONSTANT } from '../../constant';
import type { HomeCard } from '../homeCard';
import { findRuleData } from './ruleData';
import type { RuleRoot } from './state';

export interface RuleProps {
  ruleId?: string;
  route?: { params?: { ruleId?: string } };
}

const { RULE } = DOMAIN_CONSTANT.SERVICE.TYPE;

const noSettings: Record<string, RuleSetting> = {};
const noStatuses: Record<string, RuleStatus> = {};
const noSetting: Partial<RuleSetting> = {};
const noStatus: Partial<RuleStatus> = {};

const rule = (state: RuleRoot) => state.domain.service.rule;
const selectedSiteId = (state: RuleRoot) => state.core.site.selectedSiteId ?? '';

const getRuleId = (_: unknown, props?: RuleProps): string | null =>
  props?.ruleId ?? props?.route?.params?.ruleId ?? null;

const getSettings = (state: RuleRoot) =>
  rule(state).ruleSetting.bySiteId[selectedSiteId(state)]?.byRuleId ?? noSettings;
const getStatuses = (state: RuleRoot) =>
  rule(state).ruleStatus.bySiteId[selectedSiteId(state)]?.byRuleId ?? noStatuses;

const getRuleStatusList = createSelector(getStatuses, (statuses) => Object.values(statuses));

const toCard = ({ ruleId, executedAt, app }: RuleStatus): HomeCard => {
  const { icon, image, title } = findRuleData(app.templateId);
  return {
    ...app,
    type: RULE,
    id: toCardId(RULE, ruleId),
    ruleId,
    executedAt,
    content: app.message,
    timestamp: app.statusDate,
    icon,
    image,
    title,
  };
};

export const selector = {
  getRuleTemplateIds: (state: RuleRoot) => rule(state).ruleTemplate.ids,
  getRuleTemplateByTemplateId: (state: RuleRoot) => rule(state).ruleTemplate.byTemplateId,
  getRuleSettingBySiteId: (state: RuleRoot) => rule(state).ruleSetting.bySiteId,
  getRuleStatusBySiteId: (state: RuleRoot) => rule(state).ruleStatus.bySiteId,
  getRuleId,
  getRuleSettingList: createSelector(getSettings, (settings) => Object.values(settings)),
  getRuleSetting: (state: RuleRoot, props?: RuleProps): Partial<RuleSetting> =>
    getSettings(state)[getRuleId(state, props) ?? ''] ?? noSetting,
  getRuleStatusList,
  getRuleIds: createSelector(getRuleStatusList, (statuses) => statuses.map(({ ruleId }) => ruleId)),
  getRuleStatus: (state: RuleRoot, props?: RuleProps): Partial<RuleStatus> =>
    getStatuses(state)[getRuleId(state, props) ?? ''] ?? noStatus,
  getCardList: createSelector(getRuleStatusList, (statuses) => statuses.map(toCard)),
};
