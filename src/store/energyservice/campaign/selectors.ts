import { createSelector } from '@reduxjs/toolkit';

import { envMap } from '@/config/envMap';

import { ENERGYSERVICE_CONSTANT } from '../constant';
import type { CampaignState, VisibleCampaign } from './slice';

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
export const selectForceRenderRequestedAt = ({ energyservice }: Root) =>
  energyservice.campaign.data.forceRenderRequestedAt;

export const campaignSelectors = {
  cardList: selectCardList,
  popupList: selectPopupList,
  popupIndex: selectPopupIndex,
  forceRenderRequestedAt: selectForceRenderRequestedAt,
};
