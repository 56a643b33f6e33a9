/** Always undefined: pages follow the browser's time zone without a restart. */
export const readTimeZone = (): string | null | undefined => undefined;
