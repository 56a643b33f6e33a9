import type { RouteCall } from '@/platform/navigation/routes';
import { AdvertisementCard, type AdvertisementItem } from '@/screens/common/AdvertisementCard';
import type { CardRenderer, CardRenderers } from '@/screens/common/cardRenderer';
import { ENERGYSERVICE_CONSTANT } from '@/store/energyservice/constant';

interface CampaignItem extends AdvertisementItem {
  hash: string;
  campaignType?: string;
  nextScreenOnTab?: string;
}

/** A campaign's card. Opens its page, or the challenges if the member has joined them. */
const campaign: CardRenderer<CampaignItem> = {
  Card: AdvertisementCard,
  toScreen: ({ hash, campaignType, title, nextScreenOnTab }) =>
    nextScreenOnTab
      ? ([nextScreenOnTab, { item: { hash, campaignType, title } }] as unknown as RouteCall)
      : undefined,
};

export const campaignCards: CardRenderers = {
  [ENERGYSERVICE_CONSTANT.CAMPAIGN.CARD_TYPE.CAMPAIGN]: campaign,
};
