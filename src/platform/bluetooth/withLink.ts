import { bleManager, type LinkResult } from './bleManager';

/** Links to the device for some work, and leaves no link behind, whatever happens. */
export const withLink = async <Result>(
  id: string,
  work: (link: LinkResult | undefined) => Promise<Result>,
): Promise<Result> => {
  try {
    return await work((await bleManager.connect(id)) || undefined);
  } finally {
    // A device that is gone has no link either.
    await isLinked(id).then((linked) => linked && bleManager.disconnect(id).catch(() => {}));
  }
};

export const isLinked = (id: string) => bleManager.isConnected(id).catch(() => false);
