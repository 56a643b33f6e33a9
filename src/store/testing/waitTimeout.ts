/** Milliseconds that a test waits for a change. A run of all tests sets a longer time. */
export const WAIT_TIMEOUT = Number(process.env.LUMADEX_PATIENCE ?? 5_000);
