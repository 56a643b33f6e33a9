import { useState } from 'react';
import { useSelector } from 'react-redux';

import { useIsMenuOpen } from '@/screens/common/useIsMenuOpen';
import { energyservice } from '@/store/energyservice';

import { CampaignPopup } from './CampaignPopup';

const { popupRow, popupIndex } = energyservice.selectors.campaign;

/** The popups of campaigns that open above the home tab, one after the other. */
export const CampaignDialogList = () => {
  const popups = useSelector(popupRow);
  const index = useSelector(popupIndex);
  const [ticked, setTicked] = useState({ popups, ids: [] as string[] });
  const isMenuOpen = useIsMenuOpen();
  const campaign = popups[index];
  if (!campaign || isMenuOpen) return null;
  return (
    <CampaignPopup
      key={campaign.id}
      campaign={campaign}
      // A new list of popups starts without the ids that were hidden in the last one.
      hiddenIds={ticked.popups === popups ? ticked.ids : []}
      onHide={(ids) => setTicked({ popups, ids })}
      isLastIndex={index >= popups.length - 1}
    />
  );
};
