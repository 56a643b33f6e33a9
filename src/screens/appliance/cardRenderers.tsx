import type { IconKey } from '@/assets/icons';
import type { CardRenderer, CardRenderers } from '@/screens/common/cardRenderer';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

import { ApplianceCard, type ApplianceItem } from './ApplianceCard';

const { NORITZ, PURPOSE, SONY_MFL } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

const toHeaterIcon = ({ kind }: ApplianceItem): IconKey => (kind === 'bath' ? 'bath' : 'floorAir');

const noritz: CardRenderer<ApplianceItem> = {
  Card: ({ item }) => <ApplianceCard item={item} icon={toHeaterIcon(item)} route="Noritz_Detail" />,
};
const purpose: CardRenderer<ApplianceItem> = {
  Card: ({ item }) => (
    <ApplianceCard item={item} icon={toHeaterIcon(item)} route="Purpose_Detail" />
  ),
};
const sonyMfl: CardRenderer<ApplianceItem> = {
  Card: ({ item }) => <ApplianceCard item={item} icon="mfl" route="SonyMFL_Detail" />,
};

/** The machines that members run from anywhere. */
export const applianceCards: CardRenderers = {
  [NORITZ]: noritz,
  [PURPOSE]: purpose,
  [SONY_MFL]: sonyMfl,
};
