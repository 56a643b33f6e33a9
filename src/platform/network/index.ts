import * as Network from 'expo-network';

/** How the phone is connected at this moment. */
export const getNetworkState = async () => {
  const { type, isConnected, isInternetReachable } = await Network.getNetworkStateAsync();
  return { type: String(type ?? ''), isConnected: !!isConnected, isInternetReachable };
};
