import { combineReducers, createSelector } from '@reduxjs/toolkit';

import { DOMAIN_CONSTANT } from '../constant';
import { corvaneLumadexModule } from './corvaneLumadex/module';
import { enertalkModule } from './enertalk/module';
import { externalModule } from './external/module';
import { tamsenEnergyModule } from './tamsenEnergy/module';
import { createUndrawnGroup } from './undrawnGroup';

const { NORITZ, PURPOSE, SONY_MFL } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

const noritzModule = createUndrawnGroup(NORITZ);
const purposeModule = createUndrawnGroup(PURPOSE);
const sonyMflModule = createUndrawnGroup(SONY_MFL);

/** Services of others that a home can be linked to, each with a group of its own. */
export const externalServiceModule = {
  reducer: combineReducers({
    external: externalModule.reducer,
    enertalk: enertalkModule.reducer,
    noritz_2020: noritzModule.reducer,
    purpose_2020: purposeModule.reducer,
    sony_mfl: sonyMflModule.reducer,
    tamsen_energy: tamsenEnergyModule.reducer,
    corvane_lumadex: corvaneLumadexModule.reducer,
  }),
  action: {
    external: externalModule.action,
    enertalk: enertalkModule.action,
    tamsen_energy: tamsenEnergyModule.action,
  },
  saga: [...externalModule.saga, ...enertalkModule.saga, ...tamsenEnergyModule.saga],
  selector: {
    external: externalModule.selector,
    enertalk: enertalkModule.selector,
    noritz_2020: noritzModule.selector,
    purpose_2020: purposeModule.selector,
    sony_mfl: sonyMflModule.selector,
    tamsen_energy: tamsenEnergyModule.selector,
    corvane_lumadex: corvaneLumadexModule.selector,
    /** The cards of the selected home. */
    getAllCardMap: createSelector(
      [
        enertalkModule.selector.getCardList,
        noritzModule.selector.getCardList,
        purposeModule.selector.getCardList,
        sonyMflModule.selector.getCardList,
        tamsenEnergyModule.selector.getCardList,
      ],
      (enertalkList, noritzList, purposeList, sonyMflList, tamsenEnergyList) => ({
        enertalkList,
        noritzList,
        purposeList,
        sonyMflList,
        tamsenEnergyList,
      }),
    ),
  },
};
