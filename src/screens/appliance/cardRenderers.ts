import type { IconKey } from '@/assets/icons';
import type { CardRenderers } from '@/screens/common/cardRenderer';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';

import { toApplianceCard, type ApplianceItem } from './ApplianceCard';

const { NORITZ, PURPOSE, SONY_MFL } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

const toHeaterIcon = ({ kind }: ApplianceItem): IconKey => (kind === 'bath' ? 'bath' : 'floorAir');

/** The cards of the heaters and lights that members control remotely. */
export const applianceCards: CardRenderers = {
  [NORITZ]: toApplianceCard('Noritz_Detail', toHeaterIcon),
  [PURPOSE]: toApplianceCard('Purpose_Detail', toHeaterIcon),
  [SONY_MFL]: toApplianceCard('SonyMFL_Detail', () => 'mfl'),
};
