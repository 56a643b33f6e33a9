import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';

import { useLayer } from '../components/Portal';
import { useScreenFocus } from './useScreenFocus';
import { useForegroundReturns } from './useForegroundReturns';
import { LoadingOverlay, type OverlayManner } from './LoadingOverlay';

interface Options {
  /** What the data belong to: a home, a day. Another one is fetched anew. */
  dataKey?: string | number | null;
  /** False as long as there is nothing to ask for yet. */
  when?: boolean;
  /** Fetches again whenever the member comes back to the screen. */
  reloadOnFocus?: boolean;
  /**
   * For figures: fetches again after minutes away, as soon as the member is on the screen. What stands
   * there stays meanwhile. What a member types or ticks would be overwritten.
   */
  reloadOnForeground?: boolean;
  /** For screens that can't be used before. Others go on with what is stored. */
  overlay?: OverlayManner;
}

export interface Load {
  isLoading: boolean;
  hasFailed: boolean;
  reload: () => void;
}

/**
 * Brings a screen's data up to date while it shows the stored ones. `LoadView` tells how it goes;
 * without it, waiting and failing stay silent. A request without `awaited` has no outcome to tell of:
 * the compiler refuses it.
 */
export const useLoad = (
  fetch: () => void | PromiseLike<unknown>,
  {
    dataKey,
    when = true,
    reloadOnFocus = false,
    reloadOnForeground = false,
    overlay = 'none',
  }: Options = {},
): Load => {
  const { isScreenFocused } = useScreenFocus(reloadOnFocus || overlay !== 'none');
  const returns = useForegroundReturns(reloadOnForeground);
  const [reloads, setReloads] = useState(0);
  const reload = useCallback(() => setReloads((count) => count + 1), []);
  const [settled, setSettled] = useState<{ question: string; hasFailed: boolean }>();

  const isWanted = when && (isScreenFocused || !reloadOnFocus);
  const question = isWanted ? `${dataKey} ${reloads}` : undefined;
  if (!question && settled) setSettled(undefined);

  /** Whether it failed. */
  const ask = useEffectEvent(async () => {
    try {
      await fetch();
      return false;
    } catch {
      return true;
    }
  });
  useEffect(() => {
    if (!question) return;
    let isLatest = true;
    void ask().then((hasFailed) => {
      if (isLatest) setSettled({ question, hasFailed });
    });
    return () => {
      isLatest = false;
    };
  }, [question, returns]);

  const isLoading = !!question && settled?.question !== question;
  const isCovered = isLoading && isScreenFocused;
  useLayer(
    useMemo(() => (isCovered ? <LoadingOverlay manner={overlay} /> : null), [isCovered, overlay]),
  );
  return {
    isLoading,
    hasFailed: !isLoading && !!settled?.hasFailed,
    reload,
  };
};
