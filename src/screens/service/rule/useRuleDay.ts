import { useCallback } from 'react';

import { useDayData } from '../dayData/useDayData';
import { useRule } from './useRule';

/**
 * Loads a service and the day of its sensors. If one of them fails, a single error message has a
 * retry button for both.
 */
export const useRuleDay = (item: Parameters<typeof useRule>[0], sensorIds?: readonly string[]) => {
  const { isLoading, hasFailed, reload } = useRule(item);
  const { hasFailed: lacksDay, onRefresh, ...day } = useDayData(sensorIds);
  const refresh = useCallback(() => {
    onRefresh();
    if (hasFailed) reload();
  }, [onRefresh, hasFailed, reload]);
  return {
    load: { isLoading, hasFailed: !isLoading && (hasFailed || lacksDay), reload: refresh },
    day: { ...day, hasFailed: false, onRefresh: refresh },
  };
};
