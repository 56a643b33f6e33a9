import { bleManager, type ConnectionResult } from './bleManager';

/** Links to the device for some work, and leaves no link behind, whatever happens. */
export const withConnection = async <Result>(
  id: string,
  work: (link: ConnectionResult | undefined) => Promise<Result>,
): Promise<Result> => {
  try {
    return await work((await bleManager.connect(id)) || undefined);
  } finally {
    // A device that is gone has no link either.
    await isBleConnected(id).then((linked) => linked && bleManager.disconnect(id).catch(() => {}));
  }
};

export const isBleConnected = (id: string) => bleManager.isConnected(id).catch(() => false);
