declare module 'react-dom' {
  /** Draws what changes meanwhile before it goes on. */
  export const flushSync: (run: () => void) => void;
}
