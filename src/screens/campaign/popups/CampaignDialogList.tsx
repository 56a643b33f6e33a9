import { useState } from 'react';
import { useSelector } from 'react-redux';

import { useIsMenuOpen } from '@/screens/common/useIsMenuOpen';
import { energyservice } from '@/store/energyservice';

import { CampaignPopup } from './CampaignPopup';

const { popupRow, popupIndex } = energyservice.selectors.campaign;

/** The offers that open above the home, one after the other. */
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
      // What was ticked counts for this row of popups alone.
      hiddenIds={ticked.popups === popups ? ticked.ids : []}
      onHide={(ids) => setTicked({ popups, ids })}
      isLastIndex={index >= popups.length - 1}
    />
  );
};
