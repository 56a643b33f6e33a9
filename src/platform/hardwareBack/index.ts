import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { backKey } from './backKey';

const ignore = () => true;

/**
 * Takes the phone's back key while the screen has the focus. A handler that returns true has dealt
 * with it; without a handler the key does nothing.
 */
export const useHardwareBack = (handler: () => boolean = ignore) =>
  useFocusEffect(useCallback(() => backKey.addListener(handler), [handler]));
