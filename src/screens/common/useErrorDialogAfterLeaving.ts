import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';

import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { t } from '@/translations';
import { useWhileActive } from '@/view/screen/useWhileActive';

interface FarNotice {
  title: string;
  /** What it is about, and the home where that stands. */
  name?: string;
  siteId: string;
  text: string;
}

/**
 * For what a member counts on who has gone on, or put the phone away: it is told above whatever they
 * look at by now, maybe another home. Who is still on the screen isn't told this way.
 */
export const useErrorDialogAfterLeaving = () => {
  const { dispatch, getState } = useStore<AppState>();
  const isHere = useRef(false);
  useWhileActive(
    () => (isHere.current = true),
    () => (isHere.current = false),
  );

  return useCallback(
    ({ title, name, siteId, text }: FarNotice) => {
      const { getSelectedSiteId, getSite } = core.selectors.site;
      // After a sign-out it is nobody's.
      if (isHere.current || !getSelectedSiteId(getState())) return;
      const home = getSite(getState(), { siteId }).name;
      const notice = {
        visible: true,
        type: 'ERROR' as const,
        title,
        content: [[home, name].filter(Boolean).join(' '), text].filter(Boolean).join('\n'),
        buttons: [{ label: t('Confirm') }],
      };
      // A silent machine fails several orders at once.
      dispatch(domain.actions.uiScreen.dialog.tellInTurn(notice));
    },
    [dispatch, getState],
  );
};
