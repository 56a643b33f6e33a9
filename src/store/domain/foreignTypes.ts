import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';

const comparison = toActionType('comparison', 'domain.externalService.enertalk');

/**
 * Types that several modules follow. They stand apart from their modules' flows, so that a reducer
 * can follow another module without pulling its flows in.
 */
export const foreignTypes = {
  main: toActionType('main', 'domain').FETCH,
  homeServices: toActionType('service', 'domain.service').FETCH_LIST,
  ruleStatuses: toActionType('ruleStatus', 'domain.service.rule').FETCH_LIST,
  allowSetting: toActionType('allowSetting', 'domain.notification').UPDATE,
  monthComparison: comparison.FETCH,
  comparisonDetail: toRequestTypes(comparison.typePrefix, 'FETCH_COMPARISON_DETAIL'),
};
