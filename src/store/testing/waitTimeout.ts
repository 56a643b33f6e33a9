/**
 * How long a test waits for what has to come. A run of all tests keeps the machine busy, so it waits
 * longer: a busy machine is slow, not wrong.
 */
export const WAIT_TIMEOUT = Number(process.env.LUMADEX_PATIENCE ?? 5_000);
