/** A separate part of the build, which only loads for testers who have switched examples on. */
export * as screens from './screens';
export { findExampleResponse } from './responses';
