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

/**
 * Functions and values with which tests control the browser's versions of the phone's facilities.
 */
export interface Levers {
  analytics: AnalyticsLevers;
  app: AppLevers;
  appState: AppStateLevers;
  backKey: BackKeyLevers;
  bluetooth: BluetoothLevers;
  camera: CameraLevers;
  /** The link that opens the app. Set before the page loads. */
  firstLink?: string;
  /** The data of the tapped notification that opens the app. Set before the page loads. */
  firstTap?: Record<string, unknown>;
  incomingLinks: IncomingLinksLevers;
  linking: LinkingLevers;
  permissions: PermissionsLevers;
  /** The factor by which texts are enlarged: 2 is 200 %. Set before the page loads. */
  print?: number;
  push: PushLevers;
  share: ShareLevers;
  /** The simulated phone. Applies from the start if it is set before the page loads. */
  system: System;
}

declare global {
  var lumadexLevers: Levers;
}

export const levers: Levers = (globalThis.lumadexLevers ??= {} as Levers);
