/** A placeholder for analytics of the energy service: nothing is sent yet. */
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

/** Removes empty parameters, and cuts long strings. */
export const filterLogParams = (params: Record<string, unknown>): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(params)
      .filter(([, value]) => value)
      .map(([key, value]) => [key, typeof value === 'string' ? sliceByMaxLength(value) : value]),
  );
