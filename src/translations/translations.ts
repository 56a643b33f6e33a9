import { accountTexts } from './tables/account';
import { appServiceTexts } from './tables/appService';
import { commonTexts } from './tables/common';
import { debugTexts } from './tables/debug';
import { devicesTexts } from './tables/devices';
import { energyserviceTexts } from './tables/energyservice';
import { externalTexts } from './tables/external';
import { homeTexts } from './tables/home';
import { messageTexts } from './tables/message';
import { pointsTexts } from './tables/points';
import { remoconTexts } from './tables/remocon';

/** Every text of the app under its English phrase. */
export const translations = {
  common: {
    ...commonTexts,
    ...accountTexts,
    ...devicesTexts,
    ...homeTexts,
    ...energyserviceTexts,
    ...appServiceTexts,
    ...pointsTexts,
    ...externalTexts,
    ...remoconTexts,
    ...messageTexts,
    ...debugTexts,
  },
} as const;

export type TextKey = keyof typeof translations.common;
