import { appState } from '.';

/** Resolves when the app is in the foreground, at once if it already is. */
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
