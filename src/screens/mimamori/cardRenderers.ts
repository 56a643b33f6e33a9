import type { CardRenderers } from '@/screens/common/cardRenderer';
import { domain } from '@/store/domain';

import { WatchingCard } from './WatchingCard';

export const mimamoriCards: CardRenderers = {
  [domain.constant.APP_SERVICE.TYPE.MIMAMORI.ID]: { Card: WatchingCard },
};
