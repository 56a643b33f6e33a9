import type { CardRenderer, CardRenderers } from '@/screens/service/cardRenderer';
import { EnertalkCard, type EnertalkItem } from '@/screens/enertalk/EnertalkCard';
import { AdvertisementCard } from '@/screens/service/cards/AdvertisementCard';
import { runContentAction } from '@/screens/service/cards/runContentAction';
import { KIND, TamsenCard, type TamsenItem } from '@/screens/tamsenEnergy/TamsenCard';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

const { ENERTALK, TAMSEN_ENERGY } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

const enertalk: CardRenderer<EnertalkItem> = { Card: EnertalkCard };

const isAdvertisement = ({ kind }: TamsenItem) => kind === KIND.ADVERTISEMENT;

/** Its advertisements look and act like those of the home. */
const tamsenEnergy: CardRenderer<TamsenItem> = {
  Card: ({ item }) =>
    isAdvertisement(item) ? <AdvertisementCard item={item} /> : <TamsenCard item={item} />,
  toTap: (item, dispatch) =>
    isAdvertisement(item) && !item.contents?.card?.buttons?.length
      ? () => runContentAction(item, dispatch)
      : undefined,
};

/** The cards of linked services. */
export const externalServiceCards: CardRenderers = {
  [ENERTALK]: enertalk,
  [TAMSEN_ENERGY]: tamsenEnergy,
};
