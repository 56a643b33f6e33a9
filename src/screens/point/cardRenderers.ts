import type { CardRenderers } from '@/screens/common/cardRenderer';
import { domain } from '@/store/domain';

import { PaypayPointCard } from './PaypayPointCard';

/** The card of the points that become gift cards. */
export const pointCards: CardRenderers = {
  [domain.constant.SERVICE.TYPE.POINT]: { Card: PaypayPointCard },
};
