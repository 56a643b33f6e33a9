import type { CardRenderer, CardRenderers } from '@/screens/common/cardRenderer';
import { domain } from '@/store/domain';
import type { AppServiceItem } from '@/store/domain/appService/card/cardSlice';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

import { BillCard } from './cards/BillCard';
import { GiftServiceCard } from './cards/GiftServiceCard';
import { homeLogSource } from './cards/homeLogSource';
import { MemberSiteCard } from './cards/MemberSiteCard';
import { PointInfoCard } from './cards/PointInfoCard';

const { COUPON, POINT_INFO, VISUALIZE, WEBLINK } = DOMAIN_CONSTANT.APP_SERVICE.TYPE;
const { visualize, pointInfo } = domain.actions.appService;

type Renderer = CardRenderer<AppServiceItem>;

const bill: Renderer = {
  Card: BillCard,
  toTap: (item, dispatch) => () =>
    dispatch(visualize.card.tapNavigation({ navigation: homeLogSource, item })),
};

const points: Renderer = {
  Card: PointInfoCard,
  toTap: (item, dispatch) => () =>
    dispatch(pointInfo.card.tapNavigation({ navigation: homeLogSource, item })),
};

/** The cards of the utility's own services. */
export const appServiceCards: CardRenderers = {
  [VISUALIZE.ID]: bill,
  [POINT_INFO.ID]: points,
  [COUPON.ID]: { Card: GiftServiceCard } satisfies Renderer,
  [WEBLINK.ID]: { Card: MemberSiteCard } satisfies Renderer,
};
