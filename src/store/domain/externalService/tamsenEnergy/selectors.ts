import type { TamsenForecast, TamsenPoint } from '@/api/tamsenEnergy';

import type { CoreRoot } from '../../../core/state';
import { toCardId } from '../../cardId';
import { DOMAIN_CONSTANT } from '../../constant';
import { createGroupSelectors } from '../group';
import type { OfHome } from './actions';

interface Root extends CoreRoot {
  domain: {
    externalService: {
      tamsen_energy: {
        electricity: { analysis: { forecast: OfHome<TamsenForecast> } };
        point: { point: OfHome<TamsenPoint> };
      };
    };
  };
}

const { TYPE, TYPE_PREFIX } = DOMAIN_CONSTANT.EXTERNAL_SERVICE;
const { TAMSEN_ENERGY } = TYPE;

const { createCardList, ...groupSelectors } = createGroupSelectors(TAMSEN_ENERGY);

const noRecord: Record<string, never> = {};

/** Nothing yet, as long as a record is about another home. */
const ofSelectedHome = <Item extends object>(record: OfHome<Item>, { core }: CoreRoot) =>
  record.homeId === core.site.selectedSiteId ? record : noRecord;

export const tamsenEnergySelectors = {
  ...groupSelectors,
  getForecast: (state: Root): TamsenForecast =>
    ofSelectedHome(state.domain.externalService.tamsen_energy.electricity.analysis.forecast, state),
  getPoint: (state: Root): TamsenPoint =>
    ofSelectedHome(state.domain.externalService.tamsen_energy.point.point, state),
  getCardList: createCardList((item) => ({
    ...item,
    type: TAMSEN_ENERGY,
    id: toCardId(TYPE_PREFIX + TAMSEN_ENERGY, item.id),
  })),
};
