import { availableParallelism, totalmem } from 'node:os';

export const cores = availableParallelism();

/** In GiB. A container may have less memory than its machine. */
export const memory = Math.min(totalmem(), process.constrainedMemory() || Infinity) / 2 ** 30;
