import { useCallback, useState } from 'react';

interface Terms {
  terms: string | null;
  success: boolean | null;
}

/** Reads a text of terms as often as it is asked to. */
export const useTerms = (read: () => Promise<string>) => {
  const [state, setState] = useState<Terms>({ terms: '', success: null });
  const load = useCallback(async () => {
    try {
      setState({ terms: await read(), success: true });
    } catch {
      setState({ terms: null, success: false });
    }
  }, [read]);
  return { ...state, load };
};
