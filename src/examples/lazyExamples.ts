/** A part of the build of its own: nothing but a switch loads it. */
export * as screens from './screens';
export { findExampleResponse } from './responses';
