import { bleManager, type ConnectionResult } from './bleManager';

/** Connects to the device, runs `work`, and always disconnects afterwards. */
export const withConnection = async <Result>(
  id: string,
  work: (link: ConnectionResult | undefined) => Promise<Result>,
): Promise<Result> => {
  try {
    return await work((await bleManager.connect(id)) || undefined);
  } finally {
    await isBleConnected(id).then((linked) => linked && bleManager.disconnect(id).catch(() => {}));
  }
};

export const isBleConnected = (id: string) => bleManager.isConnected(id).catch(() => false);
