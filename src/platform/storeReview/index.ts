import { isAvailableAsync, requestReview } from 'expo-store-review';

import { openAppStorePage } from '../linking/appStorePage';
import { system } from '../system';

/** Asks for a rating: iPhones have a sheet of their own for it, the others the store's page. */
export const askForRating = async () => {
  if (system.os !== 'ios') return openAppStorePage();
  if (await isAvailableAsync()) await requestReview();
};
