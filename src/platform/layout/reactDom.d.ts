declare module 'react-dom' {
  /** Renders the state changes of `run` before it returns. */
  export const flushSync: (run: () => void) => void;
}
