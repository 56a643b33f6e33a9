import { appState } from '.';

/** Goes on at once for who looks at the app, and for others as soon as they do. */
export const untilInForeground = () =>
  new Promise<void>((resolve) => {
    const check = () => {
      if (appState.getCurrent() !== 'active') return;
      stop();
      resolve();
    };
    const stop = appState.addListener(check);
    check();
  });
