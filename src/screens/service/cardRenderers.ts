import { appServiceCards } from '@/screens/appService/cardRenderers';
import { externalServiceCards } from '@/screens/externalService/cards';
import { pointCards } from '@/screens/point/cardRenderers';

import type { CardRenderers } from './cardRenderer';
import { serviceCards } from './cards/serviceCards';

/** Every card that the home tab can draw, by its type. A feature adds its cards in one line. */
export const cardRenderers: CardRenderers = {
  ...serviceCards,
  ...externalServiceCards,
  ...appServiceCards,
  ...pointCards,
};
