import * as Cellular from 'expo-cellular';

/** The name of the phone's mobile network. Always null on iPhones. */
export const readCarrier = async (): Promise<string | null> => {
  try {
    return (await Cellular.getCarrierNameAsync()) || null;
  } catch {
    return null;
  }
};
