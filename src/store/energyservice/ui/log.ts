/** The package's own counting has no service behind it yet. */
export const logger = () => {
  const logEvent = (_name: string, _params: Record<string, unknown> = {}) => {};
  return {
    logEvent,
    logScreenView: (params: Record<string, unknown> = {}) => logEvent('screen_view', params),
    setUserId: (_userId: string) => {},
    setUserProperties: (_properties: Record<string, unknown>) => {},
  };
};

export const LOG = { MAX_PARAMETER_LENGTH: 100, MAX_PROPERTY_LENGHT: 36 };

export const sliceByMaxLength = (text = '', maximum = LOG.MAX_PARAMETER_LENGTH) =>
  text.slice(0, maximum);

/** Leaves out what says nothing and cuts what says too much. */
export const filterLogParams = (params: Record<string, unknown>): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(params)
      .filter(([, value]) => value)
      .map(([key, value]) => [key, typeof value === 'string' ? sliceByMaxLength(value) : value]),
  );
