import { useEffect, useRef } from 'react';

/**
 * Gives each sign-in its signal. It is given up when the member leaves the screen, so that nobody is
 * signed in who turned back, and when a newer one begins.
 */
export const useAttempt = () => {
  const latest = useRef<AbortController>(undefined);
  useEffect(() => () => latest.current?.abort(), []);
  return () => {
    latest.current?.abort();
    latest.current = new AbortController();
    return latest.current.signal;
  };
};
