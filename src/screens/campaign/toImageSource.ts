import { storageApi } from '@/api/storage';

/** Returns the source of a campaign's picture, by its path in the energy service's storage. */
export const toImageSource = (place: string | undefined): { uri?: string } =>
  place ? { uri: storageApi.toCampainImageUrl(place) } : {};
