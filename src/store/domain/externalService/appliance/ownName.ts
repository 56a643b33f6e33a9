/** Returns the name that the member has given a machine, or an empty string for a blank one. */
export const toOwnName = (stored: unknown) => String(stored ?? '').trim();
