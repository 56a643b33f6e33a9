import type { SearchDialogs } from '../search/search';
import {
  useSearch,
  type Next,
  type ScannedDevice,
  type SearchOptions,
} from '../search/useDeviceSearch';
import { useSensorDecision, type SensorKind } from './useSensorDecision';

interface Options extends Omit<SearchOptions, 'decide'>, SensorKind {
  /** Called if more than one sensor was found. */
  decideAmong: (found: ScannedDevice[], dialogs: SearchDialogs) => Next;
}

/** Searches for a sensor, and reads it if it is the only one. */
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
