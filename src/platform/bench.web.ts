import type { BackKeyBench } from './hardwareBack/backKey.web';
import type { IncomingLinksBench } from './incomingLinks/index.web';
import type { PermissionsBench } from './permissions/index.web';
import type { PushBench } from './push/index.web';

/** What tests can steer of the browser's counterparts: each facility brings its own part. */
export interface Bench {
  backKey: BackKeyBench;
  push: PushBench;
  permissions: PermissionsBench;
  incomingLinks: IncomingLinksBench;
}

declare global {
  var lumadexBench: Bench;
}

export const bench: Bench = (globalThis.lumadexBench ??= {} as Bench);
