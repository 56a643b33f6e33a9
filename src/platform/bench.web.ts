import type { AppBench } from '@/app/bench.web';

import type { AnalyticsBench } from './analytics/index.web';
import type { AppStateBench } from './appState/index.web';
import type { BluetoothBench } from './bluetooth/index.web';
import type { CameraBench } from './camera/index.web';
import type { BackKeyBench } from './hardwareBack/backKey.web';
import type { IncomingLinksBench } from './incomingLinks/index.web';
import type { LinkingBench } from './linking/index.web';
import type { PermissionsBench } from './permissions/index.web';
import type { PushBench } from './push/index.web';
import type { ShareBench } from './share/index.web';
import type { System } from './system/types';

/** What tests can steer of the browser's counterparts: each facility brings its own part. */
export interface Bench {
  analytics: AnalyticsBench;
  app: AppBench;
  appState: AppStateBench;
  backKey: BackKeyBench;
  bluetooth: BluetoothBench;
  camera: CameraBench;
  /** A page that a link of the app's scheme is to start sets this before it loads. */
  firstLink?: string;
  /** A page that a tapped notification is to start sets this before it loads: what that carries. */
  firstTap?: Record<string, unknown>;
  incomingLinks: IncomingLinksBench;
  linking: LinkingBench;
  permissions: PermissionsBench;
  /** A page whose texts are to be larger sets this before it loads: 2 is 200 %. */
  print?: number;
  push: PushBench;
  share: ShareBench;
  /** A page that is to be another phone from its first line sets this before it loads. */
  system: System;
}

declare global {
  var lumadexBench: Bench;
}

export const bench: Bench = (globalThis.lumadexBench ??= {} as Bench);
