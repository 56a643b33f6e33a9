import { useEffect, useState } from 'react';

import { appState } from '@/platform/appState';

import type { Load } from './useLoad';
import { usePresence } from './usePresence';

export type Answer = 'asking' | 'answered' | 'failed';

export const toAnswer = (isLoading: boolean, hasFailed: boolean): Answer => {
  if (isLoading) return 'asking';
  return hasFailed ? 'failed' : 'answered';
};

/** Whoever is still waiting then won't get anything by watching. */
export const LONGEST_WAIT = 10_000;

interface Question {
  answer: Answer;
  /** False for what the screen asks by itself: that fails without a word. */
  isAsked?: boolean;
  /** What the data belong to. What one home lacks says nothing about another one. */
  by?: string | number | null;
  reload: () => void;
}

/**
 * For what stands on the screen while it is asked for anew: `LoadView` tells when the member has asked
 * in vain, through further tries, until one succeeds.
 */
export const useAskedAnew = ({ answer, isAsked = true, by = null, reload }: Question): Load => {
  const [missed, setMissed] = useState<{ by: Question['by'] }>();
  const hasFailed = missed?.by === by;
  if (answer === 'answered' && hasFailed) setMissed(undefined);
  if (answer === 'failed' && isAsked && !hasFailed) setMissed({ by });

  const { isPresent: isWaiting } = usePresence(answer === 'asking' && isAsked);
  useEffect(() => {
    if (!isWaiting) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const count = () => {
      clearTimeout(timer);
      // What a phone was waiting for in the pocket is asked for anew when it is taken up.
      if (appState.getCurrent() !== 'active') return;
      timer = setTimeout(() => setMissed({ by }), LONGEST_WAIT);
    };
    count();
    const stopListening = appState.addListener(count);
    return () => {
      stopListening();
      clearTimeout(timer);
    };
  }, [isWaiting, by]);

  return { isLoading: false, hasFailed, reload };
};

/** Sends something, and keeps how that has gone. */
export const useAnswer = (send: () => PromiseLike<unknown>, start: Answer = 'answered') => {
  const [answer, setAnswer] = useState(start);
  const ask = async () => {
    setAnswer('asking');
    try {
      await send();
      setAnswer('answered');
    } catch {
      setAnswer('failed');
    }
  };
  return { answer, ask };
};
