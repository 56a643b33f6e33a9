import type { AppLevers } from '@/app/levers.web';

import type { AnalyticsLevers } from './analytics/index.web';
import type { AppStateLevers } from './appState/index.web';
import type { BluetoothLevers } from './bluetooth/index.web';
import type { CameraLevers } from './camera/index.web';
import type { BackKeyLevers } from './hardwareBack/backKey.web';
import type { IncomingLinksLevers } from './incomingLinks/index.web';
import type { LinkingLevers } from './linking/index.web';
import type { PermissionsLevers } from './permissions/index.web';
import type { PushLevers } from './push/index.web';
import type { ShareLevers } from './share/index.web';
import type { System } from './system/types';

/** What tests can steer of the browser's counterparts: each facility brings its own part. */
export interface Levers {
  analytics: AnalyticsLevers;
  app: AppLevers;
  appState: AppStateLevers;
  backKey: BackKeyLevers;
  bluetooth: BluetoothLevers;
  camera: CameraLevers;
  /** A page that a link of the app's scheme is to start sets this before it loads. */
  firstLink?: string;
  /** A page that a tapped notification is to start sets this before it loads: what that carries. */
  firstTap?: Record<string, unknown>;
  incomingLinks: IncomingLinksLevers;
  linking: LinkingLevers;
  permissions: PermissionsLevers;
  /** A page whose texts are to be larger sets this before it loads: 2 is 200 %. */
  print?: number;
  push: PushLevers;
  share: ShareLevers;
  /** A page that is to be another phone from its first line sets this before it loads. */
  system: System;
}

declare global {
  var lumadexLevers: Levers;
}

export const levers: Levers = (globalThis.lumadexLevers ??= {} as Levers);
