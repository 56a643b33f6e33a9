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

/** The tables, with English phrases as keys. Each loads when a text is first looked up in it. */
const tables = [
  () => commonTexts,
  () => accountTexts,
  () => homeTexts,
  () => appServiceTexts,
  () => pointsTexts,
  () => externalTexts,
  () => energyserviceTexts,
  () => messageTexts,
  () => remoconTexts,
  () => devicesTexts,
  () => debugTexts,
] as const;

type KeysOf<Table> = Table extends () => infer Texts ? keyof Texts : never;

type KeysTwice<Tables, Known = never> = Tables extends readonly [infer First, ...infer Others]
  ? Extract<KeysOf<First>, Known> | KeysTwice<Others, Known | KeysOf<First>>
  : never;

/** Fails to compile if two tables have the same key, because only the first text would be used. */
type None<Keys extends never> = Keys;

export type TextKey = KeysOf<(typeof tables)[number]> | None<KeysTwice<typeof tables>>;

export const translations = { common: tables };
