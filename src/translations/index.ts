import japanese from 'dayjs/locale/ja';

import { settings } from '@/config/settings';

import { authVocabulary, type AuthTextKey } from './authVocabulary';
import { dateTime } from './dateTime';
import { i18n, translationBackend, type I18nConfig, type TextValues } from './engine';
import { translations, type TextKey } from './translations';
import { vocabulary } from './vocabulary';

export { dateTime, type DateTime } from './dateTime';
export { i18n, i18nUtil, missingKeys } from './engine';
export { numberFormat } from './numberFormat';
export type { AuthTextKey } from './authVocabulary';
export type { TextKey } from './translations';

const LANGUAGE = 'ja';

/** Addresses and numbers that stand inside texts. */
const settingValues: TextValues = {
  guidanceUrl: settings.guidanceUrl,
  customerCentreTel: settings.customerCentreTel,
  mailDomain: settings.mailDomain,
};

/** Browsers and phones would end a line inside these. */
const WHOLE_WORDS = /Wi-Fi|もう一度|お買い物|お問い合わせ|ください|\d+か月/g;

const keepWhole = (word: string) => word.replace(/[^A-Za-z](?=.)/g, '$&\u2060');

/** A line of a sentence ends between its words. Labels are too short for that. */
const keepWords = (text: string) =>
  text.endsWith('。') ? text.replace(WHOLE_WORDS, keepWhole) : text;

/** The text for a key of the tables. */
export const t = (key: TextKey, values?: TextValues): string =>
  keepWords(i18n.t(key, { ...settingValues, ...values }));

/** The text for a name that came from the server or was put together: without an entry it stays. */
export const tName = (text: string | null | undefined, values?: TextValues): string =>
  i18n.tName(text ?? '', { ...settingValues, ...values });

/** The text that the sign-in screens show for a key: some things have other names there. */
export const tAuth = (key: AuthTextKey, values?: TextValues): string =>
  keepWords(vocabulary.get(key, { ...settingValues, ...values }));

export const i18nConfig: I18nConfig = {
  modules: [
    translationBackend({
      [LANGUAGE]: {
        name: '日本語',
        translationFileLoader: () => translations,
        dateLocaleLoader: async () => dateTime.locale(japanese),
      },
    }),
  ],
  options: {
    fallbackLanguage: LANGUAGE,
    defaultNamespace: 'common',
    namespaces: ['common', 'setting'],
  },
  setPostConfig: () => {
    vocabulary.putVocabularies({ [LANGUAGE]: authVocabulary });
    vocabulary.setLanguage(LANGUAGE);
  },
  setPostLanguage: (language) => vocabulary.setLanguage(language),
};
