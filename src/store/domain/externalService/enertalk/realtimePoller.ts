import { apiClients } from '@/api/apiClients';
import type { RealtimeSample } from '@/api/enertalk';

export type MeterHeaders = Parameters<typeof apiClients.enertalk.getRealtimeBySite>[1];

const INTERVAL = 1000;
const MOST_SAMPLES = 11;

let samples: readonly RealtimeSample[] = [];
let timer: ReturnType<typeof setInterval> | undefined;

/** Fetches the current power from the meter every second. The whole app shares one poller. */
export const realtimePoller = {
  start: (
    headers: MeterHeaders,
    siteId: string,
    tagId?: string,
    onError?: (error: unknown) => void,
  ) => {
    realtimePoller.init();
    let latest = samples;
    const poll = async () => {
      try {
        const sample = await (tagId
          ? apiClients.enertalk.getRealtimeByTag(siteId, tagId, headers)
          : apiClients.enertalk.getRealtimeBySite(siteId, headers));
        // The poller has been reset or restarted in the meantime.
        if (samples !== latest) return;
        samples = latest = [...samples, sample].slice(-MOST_SAMPLES);
      } catch (error) {
        // The next request follows within a second.
        if (samples === latest) onError?.(error);
      }
    };
    void poll();
    timer = setInterval(poll, INTERVAL);
  },
  stop: () => clearInterval(timer),
  init: () => {
    realtimePoller.stop();
    samples = [];
  },
  /** The oldest one first. */
  getRealtimes: () => samples,
};
