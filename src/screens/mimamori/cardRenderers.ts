import type { CardRenderers } from '@/screens/common/cardRenderer';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

import { WatchingCard } from './WatchingCard';

export const mimamoriCards: CardRenderers = {
  [DOMAIN_CONSTANT.APP_SERVICE.TYPE.MIMAMORI.ID]: { Card: WatchingCard },
};
