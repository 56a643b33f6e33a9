const caches = new Set<Map<string, number>>();

/** The next member starts with nothing cached. */
export const forgetCalls = () => caches.forEach((cache) => cache.clear());

/**
 * Keeps a request from going out again too soon. Each key has its own age; without `maxAge` an
 * entry lasts until the member signs out.
 */
export const createCacheCaller = (maxAge = Infinity) => {
  const calls = new Map<string, number>();
  caches.add(calls);
  return {
    isRequestTarget: (isForce = false, key = '') => {
      const calledAt = calls.get(key);
      return isForce || calledAt === undefined || Date.now() - calledAt >= maxAge;
    },
    setCache: (key = '') => void calls.set(key, Date.now()),
    clear: (key = '') => void calls.delete(key),
  };
};

/** Whether something that was last checked at a time (Unix seconds) is due for another look. */
export const updateChecker = {
  check: ({
    time,
    forceUpdate = false,
    interval = 600,
  }: {
    time?: number | null;
    forceUpdate?: boolean;
    interval?: number;
  }) => forceUpdate || !time || Date.now() / 1000 - time >= interval,
};
