import { useCallback, useRef, useState } from 'react';

import { Toast, type ToastHandle } from '../components/Toast';
import type { Theme } from '../theme';

/** Short messages about how something went. The screen draws `toast` anywhere. */
export const useToast = () => {
  const handle = useRef<ToastHandle>(null);
  const [type, setType] = useState<keyof Theme['colors']['status']>('comfort');
  const show = useCallback((nextType: typeof type, text: string) => {
    setType(nextType);
    handle.current?.show(text);
  }, []);
  const keep = useCallback((toast: ToastHandle | null) => {
    handle.current = toast;
  }, []);
  return { show, toast: <Toast type={type} onRef={keep} /> };
};
