import type { ComponentType } from 'react';

import type { ExternalInfo } from '@/api/external';
import { PurposeSetting } from '@/screens/appliance/floor/PurposeSetting';
import { SonyMflSetting } from '@/screens/appliance/light/SonyMflSetting';
import { isSessionErrorStatus } from '@/screens/common/sessionErrors';
import type { AppDispatch } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { awaited } from '@/store/runtime/requestActions';

const { external, purpose_2020 } = domain.actions.externalService;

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
    beforeRemoval: async (dispatch) => {
      // Its maker hears only the present key. Another phone may have renewed the link, or given it up.
      const answer = await dispatch(
        awaited<void, { links: ExternalInfo[] }>(external.fetchExternals.request()),
      );
      if (!answer?.links.some(({ serviceId }) => serviceId === 'purpose_2020')) return;
      try {
        await dispatch(purpose_2020.accountCancel.request());
      } catch (error) {
        // Whoever no longer knows the home has nothing to forget: an earlier try may have got so far.
        if (!isSessionErrorStatus(error)) throw error;
      }
    },
  },
  sony_mfl: { Section: SonyMflSetting },
};
