import type { CardRenderers } from '@/screens/common/cardRenderer';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

import { EnertalkCard } from './EnertalkCard';

/** The card of the home's meter. */
export const enertalkCards: CardRenderers = {
  [DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE.ENERTALK]: { Card: EnertalkCard },
};
