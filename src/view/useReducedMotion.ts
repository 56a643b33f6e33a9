import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether the phone's owner asked for less movement. */
export const useReducedMotion = () => {
  const [isReduced, setIsReduced] = useState(false);
  useEffect(() => {
    const listener = AccessibilityInfo.addEventListener('reduceMotionChanged', setIsReduced);
    void AccessibilityInfo.isReduceMotionEnabled().then(setIsReduced);
    return () => listener.remove();
  }, []);
  return isReduced;
};
