import { storageApi } from '@/api/storage';

/** A picture of the energy service. Without a place it has no address. */
export const toImageSource = (place: string | undefined): { uri?: string } =>
  place ? { uri: storageApi.toCampainImageUrl(place) } : {};
