import { combineSelectors } from '@/store/runtime/combineSelectors';
import { combineModules } from '@/store/runtime/modules';

import { corvaneLumadexModule } from './corvaneLumadex/module';
import { ecoTimerModule } from './ecoTimer/module';
import { enertalkModule } from './enertalk/module';
import { externalModule } from './external/module';
import { noritzModule } from './noritz/module';
import { purposeModule } from './purpose/module';
import { sonyMflModule } from './sonyMfl/module';
import { tamsenEnergyModule } from './tamsenEnergy/module';

const services = combineModules({
  external: externalModule,
  ecoTimer: ecoTimerModule,
  enertalk: enertalkModule,
  noritz_2020: noritzModule,
  purpose_2020: purposeModule,
  sony_mfl: sonyMflModule,
  tamsen_energy: tamsenEnergyModule,
  corvane_lumadex: corvaneLumadexModule,
});

/** The cards of the selected home. */
const getAllCardMap = combineSelectors({
  enertalkList: enertalkModule.selector.getCardList,
  noritzList: noritzModule.selector.getCardList,
  purposeList: purposeModule.selector.getCardList,
  sonyMflList: sonyMflModule.selector.getCardList,
  tamsenEnergyList: tamsenEnergyModule.selector.getCardList,
});

/** Services of other companies that a home can be linked to. */
export const externalServiceModule = {
  ...services,
  selector: { ...services.selector, getAllCardMap },
};
