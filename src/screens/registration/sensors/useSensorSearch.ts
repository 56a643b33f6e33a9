import type { SearchDialogs } from '../search/search';
import {
  useSearch,
  type Next,
  type ScannedDevice,
  type SearchOptions,
} from '../search/useDeviceSearch';

import { useSensorDecision, type SensorKind } from './useSensorDecision';

interface Options extends Omit<SearchOptions, 'decide'>, SensorKind {
  /** More than one has called out. */
  decideAmong: (found: ScannedDevice[], dialogs: SearchDialogs) => Next;
}

/** Looks for a sensor that was just switched on, and asks it who it is. */
export const useSensorSearch = ({ decideAmong, ...options }: Options) => {
  const decide = useSensorDecision(options);
  return useSearch({
    ...options,
    decide: (found, dialogs) => {
      const [only, ...others] = found;
      return only && !others.length ? decide(only, dialogs) : decideAmong(found, dialogs);
    },
  });
};
