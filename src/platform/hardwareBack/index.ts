import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef } from 'react';

import { backKey } from './backKey';

const ignore = () => true;

/**
 * Handles the phone's back key while the screen has the focus. The handler returns true if it has
 * handled the press. Without a handler, the key does nothing.
 */
export const useHardwareBack = (handler: () => boolean = ignore) => {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  });
  // The last listener gets the key first. A new one for each handler would come before the listener
  // of a dialog that is open above the screen.
  useFocusEffect(useCallback(() => backKey.addListener(() => latest.current()), []));
};
