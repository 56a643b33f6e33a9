import { createSelector } from '@reduxjs/toolkit';

import { envMap } from '@/config/envMap';

import { ENERGYSERVICE_CONSTANT } from '../constant';
import { NO_POPUP, type CampaignState, type VisibleCampaign } from './slice';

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
export const selectPopupList = createSelector(campaigns, (list) =>
  list.filter(({ visiblePopup }) => visiblePopup),
);
export const selectPopupIndex = ({ energyservice }: Root) => energyservice.campaign.data.popupIndex;
/** Also while they are held back: nothing else opens that they would have to take away again. */
const hasPopups = (root: Root) => {
  const index = selectPopupIndex(root);
  const { length } = selectPopupList(root);
  return length > 0 && (index < length || index === NO_POPUP);
};
export const selectForceRenderRequestedAt = ({ energyservice }: Root) =>
  energyservice.campaign.data.forceRenderRequestedAt;

export const campaignSelectors = {
  cardList: selectCardList,
  popupList: selectPopupList,
  popupIndex: selectPopupIndex,
  hasPopups,
  forceRenderRequestedAt: selectForceRenderRequestedAt,
};
