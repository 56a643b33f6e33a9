/** A status below 0 means that the service couldn't provide the card's data. */
export const isErrorCard = (status?: number | null): boolean =>
  typeof status === 'number' && status < 0;
