import { createSelector } from '@reduxjs/toolkit';

import { envMap } from '@/config/envMap';

import { ENERGYSERVICE_CONSTANT } from '../constant';
import { hasPopup, NO_POPUP, type CampaignState, type VisibleCampaign } from './slice';

interface Root {
  energyservice: { campaign: CampaignState };
}

const { CAMPAIGN } = ENERGYSERVICE_CONSTANT.CAMPAIGN.CARD_TYPE;

const campaigns = ({ energyservice }: Root) => energyservice.campaign.data.campaignHistory;

const toCard = ({ id, title, type, cardImg, visibleCard, nextScreenOnTab }: VisibleCampaign) => ({
  type: CAMPAIGN,
  id: `${CAMPAIGN}_${id}`,
  hash: id,
  title,
  campaignType: type,
  visibleCard,
  nextScreenOnTab,
  contents: { card: { image: { uri: `${envMap.dermsStorageConfig.url}/${cardImg}` } } },
});

export const selectCardList = createSelector(campaigns, (list) => list.map(toCard));
/** The popups that would be shown if the queue started now. */
export const selectPopupList = createSelector(campaigns, (list) => list.filter(hasPopup));
const selectPopupRow = ({ energyservice }: Root) => energyservice.campaign.data.popupRow;
export const selectPopupIndex = ({ energyservice }: Root) => energyservice.campaign.data.popupIndex;
/** Also true while popups wait for a refresh, so that no other dialog opens in their place. */
const hasPopups = (root: Root) => {
  const index = selectPopupIndex(root);
  return index === NO_POPUP
    ? selectPopupList(root).length > 0
    : index < selectPopupRow(root).length;
};
export const selectCampaignApplications = ({ energyservice }: Root) =>
  energyservice.campaign.data.upsertApplyCampaign;
export const selectForceRenderRequestedAt = ({ energyservice }: Root) =>
  energyservice.campaign.data.forceRenderRequestedAt;

export const campaignSelectors = {
  cardList: selectCardList,
  popupList: selectPopupList,
  popupRow: selectPopupRow,
  popupIndex: selectPopupIndex,
  hasPopups,
  forceRenderRequestedAt: selectForceRenderRequestedAt,
};
