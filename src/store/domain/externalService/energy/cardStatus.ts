/** Below 0, the service couldn't fill its card. */
export const isErrorCard = (status?: number | null): boolean =>
  typeof status === 'number' && status < 0;
