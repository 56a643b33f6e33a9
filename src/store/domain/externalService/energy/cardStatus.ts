/** Whether the service couldn't provide the card's data. The status is below 0 then. */
export const isErrorCard = (status?: number | null): boolean =>
  typeof status === 'number' && status < 0;
