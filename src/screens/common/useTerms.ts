import { useCallback, useState } from 'react';

import { logIfBug } from '@/platform/logIfBug';

interface Terms {
  terms: string | null;
  success: boolean | null;
}

const unread: Terms = { terms: '', success: null };

/** Loads a text of terms each time that `load` is called. */
export const useTerms = (read: () => Promise<string>) => {
  const [state, setState] = useState(unread);
  const load = useCallback(async () => {
    // A text that is already shown stays readable in the meantime.
    setState((last) => (last.success ? last : unread));
    try {
      setState({ terms: await read(), success: true });
    } catch (error) {
      logIfBug(error);
      setState({ terms: null, success: false });
    }
  }, [read]);
  return { ...state, load };
};
