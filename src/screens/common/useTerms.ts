import { useCallback, useState } from 'react';

interface Terms {
  terms: string | null;
  success: boolean | null;
}

const unread: Terms = { terms: '', success: null };

/** Reads a text of terms as often as it is asked to. */
export const useTerms = (read: () => Promise<string>) => {
  const [state, setState] = useState(unread);
  const load = useCallback(async () => {
    // A text that stands there can be read meanwhile.
    setState((last) => (last.success ? last : unread));
    try {
      setState({ terms: await read(), success: true });
    } catch {
      setState({ terms: null, success: false });
    }
  }, [read]);
  return { ...state, load };
};
