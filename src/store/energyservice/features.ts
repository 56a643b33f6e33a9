import type { DrType } from '@/translations/dynamicKeys';

import { ENERGYSERVICE_CONSTANT } from './constant';

const { NEGA, POSI } = ENERGYSERVICE_CONSTANT.DR.DEMAND.DR_TYPE;

/** What this edition of the app offers: challenges to shift electricity, not to save it. */
export const APP_FEATURES: { drType: typeof NEGA | typeof POSI } = { drType: POSI };

/** The suffix of translation keys whose texts depend on the type of challenge. */
export const drTypeStr: DrType = APP_FEATURES.drType === NEGA ? 'nega' : 'posi';
