import { putResolve } from 'typed-redux-saga';

import { msecToSec, type EcoTimer, type EcoTimerEnd, type LinkPlace } from '@/api/external';
import { toActionType, toRequestTypes } from '@/store/runtime/actionTypes';
import { inOrder } from '@/store/runtime/flows';
import { toRequestActions } from '@/store/runtime/requestActions';

import { createEcoTimer, deleteEcoTimer, updateExternalOption } from '../external/actions';
import { getLinkOption } from '../external/module';
import { toEndTime, withEndTime, type TimedUnit } from './endTimes';

interface TimerPlace extends LinkPlace {
  serviceId: string;
}

type TimerStart = TimerPlace & Omit<EcoTimer, 'delay'> & { milliseconds: number };
type TimerCheck = TimerPlace & { units: TimedUnit[]; until: number };

const { typePrefix } = toActionType('ecoTimer', 'domain.externalService');
const toTypes = (name: string) => toRequestTypes(typePrefix, name);
const awaited = { awaited: true } as const;

const action = {
  /** The member is told when the time is up, and sees it run down until then. */
  startTimer: toRequestActions<TimerStart, void>(toTypes('START'), awaited),
  stopTimer: toRequestActions<TimerPlace & TimedUnit, void>(toTypes('STOP'), awaited),
  /** Forgets the ends that have come `until` then. */
  clearTimers: toRequestActions<TimerCheck, void>(toTypes('CLEAR'), awaited),
};

/** Ends without a notice. What can't be taken back at once goes with the next check. */
const refused = new Set<EcoTimerEnd>();

/** Keeps another end for some units, in one change of the link's option. */
const saveEnd = (
  { serviceId, siteId, externalId }: TimerPlace,
  end: EcoTimerEnd,
  units: TimedUnit[],
) =>
  putResolve(
    updateExternalOption.request({
      ...{ serviceId, siteId, externalId },
      option: (stored) => units.reduce((option, unit) => withEndTime(option, unit, end), stored),
    }),
  );

/**
 * Reminds the member of a machine that still runs; nothing is switched off. The platform sends the
 * notice, and the link's option keeps its moment for every phone.
 */
export const ecoTimerModule = {
  action,
  saga: [
    inOrder(action.startTimer, function* ({ milliseconds, ...place }) {
      const { siteId, externalId, functionId, functionName, deviceId, deviceName } = place;
      const former = toEndTime(yield* getLinkOption(place), place);
      const end = Date.now() + milliseconds;
      yield* saveEnd(place, end, [place]);
      const timer = { functionId, functionName, delay: msecToSec(milliseconds) };
      const data = deviceId === undefined ? timer : { deviceId, deviceName, ...timer };
      try {
        yield* putResolve(createEcoTimer.request({ siteId, externalId, data }));
      } catch (error) {
        // Nobody may count on a notice that won't come.
        try {
          yield* saveEnd(place, former, [place]);
        } catch {
          refused.add(end);
        }
        throw error;
      }
    }),
    inOrder(action.stopTimer, function* (place) {
      const { siteId, externalId, functionId, deviceId } = place;
      if (!toEndTime(yield* getLinkOption(place), place)) return;
      yield* saveEnd(place, null, [place]);
      const data = { functionId, ...(deviceId !== undefined && { deviceId }) };
      yield* putResolve(deleteEcoTimer.request({ siteId, externalId, data }));
    }),
    inOrder(action.clearTimers, function* ({ units, until, ...place }) {
      const option = yield* getLinkOption(place);
      const ended = units.filter((unit) => {
        const end = toEndTime(option, unit);
        return end !== null && (end <= until || refused.has(end));
      });
      if (ended.length) yield* saveEnd(place, null, ended);
    }),
  ],
};
