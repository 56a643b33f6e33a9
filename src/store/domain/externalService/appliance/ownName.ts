/** The name that a member has given a machine. One of blanks is none. */
export const toOwnName = (stored: unknown) => String(stored ?? '').trim();
