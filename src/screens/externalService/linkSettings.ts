import type { ComponentType } from 'react';

import type { AppDispatch } from '@/store/createAppStore';

interface LinkSettings {
  /** What else can be set while the link stands. */
  Section?: ComponentType;
  /** What the service itself must have done before the link may go. */
  beforeRemoval?: (dispatch: AppDispatch) => Promise<unknown>;
}

/** What services add to the settings of their link, by service. A service adds itself in one line. */
export const linkSettings: Partial<Record<string, LinkSettings>> = {};
