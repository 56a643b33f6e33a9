import * as Cellular from 'expo-cellular';

/** The mobile network that the phone belongs to. Only Android tells. */
export const readCarrier = async (): Promise<string | null> => {
  try {
    return (await Cellular.getCarrierNameAsync()) || null;
  } catch {
    return null;
  }
};
