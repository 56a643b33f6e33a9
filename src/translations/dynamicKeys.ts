import type { TextKey } from './translations';

// Keys that end with a value known only at run time. The functions return `TextKey`, so they only
// compile if all of their keys have a text.

export type DrType = 'nega' | 'posi';
export type AqiLevel = 1 | 2 | 3 | 4 | 5 | 6;
export type WbgtLevel = 0 | 1 | 2 | 3 | 4;

export const ecoChallengeKey = (type: DrType): TextKey => `Eco challenge.${type}`;

export const challengeCustomerNumberKey = (type: DrType): TextKey =>
  `Eco challenge target customer no.${type}`;

export const savedSoFarKey = (type: DrType): TextKey => `Amount of power saving so far.${type}`;

export const pointsSoFarKey = (type: DrType): TextKey => `Total point earned so far.${type}`;

export const challengeWelcomeKey = (type: DrType): TextKey =>
  `Welcome to the Eco Challenge! Eco Challenge requests will be delivered sequentially..${type}`;

export const challengeDetailsKey = (type: DrType): TextKey =>
  `Details on challenge participation requirements and procedures..${type}`;

export const aqiLevelKey = (level: AqiLevel): TextKey => `AQI_LEVEL_${level}`;

export const wbgtLevelKey = (level: WbgtLevel): TextKey => `WBGT_LEVEL_${level}`;
