import { getLocales } from 'expo-localization';

/** The country and the language that the phone is set to. */
export const readRegion = () => {
  const [first] = getLocales();
  return { country: first?.regionCode ?? '', locale: first?.languageTag ?? '' };
};
