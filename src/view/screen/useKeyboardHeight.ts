import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

// iOS tells early enough to move along, and counts the space below the screen too.
const isIos = Platform.OS === 'ios';
const [SHOW, HIDE] = isIos
  ? (['keyboardWillShow', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** How much of a screen the keyboard takes. Browsers make room for theirs by themselves. */
export const useKeyboardHeight = () => {
  const [height, setHeight] = useState(0);
  const { bottom } = useSafeAreaInsets();
  useEffect(() => {
    const stops = [
      Keyboard.addListener(SHOW, ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener(HIDE, () => setHeight(0)),
    ];
    return () => stops.forEach((stop) => stop.remove());
  }, []);
  return isIos ? Math.max(0, height - bottom) : height;
};
