import type { ComponentType } from 'react';

import { PurposeSetting } from '@/screens/appliance/floor/PurposeSetting';
import { SonyMflSetting } from '@/screens/appliance/light/SonyMflSetting';
import type { AppDispatch } from '@/store/createAppStore';
import { domain } from '@/store/domain';

const { purpose_2020 } = domain.actions.externalService;

interface LinkSettings {
  /** What else can be set while the link stands. */
  Section?: ComponentType;
  /** What the service itself must have done before the link may go. */
  beforeRemoval?: (dispatch: AppDispatch) => Promise<unknown>;
}

/** What services add to the settings of their link, by service. A service adds itself in one line. */
export const linkSettings: Partial<Record<string, LinkSettings>> = {
  purpose_2020: {
    Section: PurposeSetting,
    beforeRemoval: (dispatch) => dispatch(purpose_2020.accountCancel.request()),
  },
  sony_mfl: { Section: SonyMflSetting },
};
