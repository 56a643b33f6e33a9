/** Unknown: the times of a browser's page follow its time zone by themselves. */
export const readTimeZone = (): string | null | undefined => undefined;
