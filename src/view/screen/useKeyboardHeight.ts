import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

import { getBottomSpace } from '../sizes';

// iOS tells early enough to move along, and counts the space below the screen too.
const isIos = Platform.OS === 'ios';
const [SHOW, HIDE] = isIos
  ? (['keyboardWillShow', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** How much of a screen the keyboard takes. Browsers make room for theirs by themselves. */
export const useKeyboardHeight = () => {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const stops = [
      Keyboard.addListener(SHOW, ({ endCoordinates }) =>
        setHeight(Math.max(0, endCoordinates.height - (isIos ? getBottomSpace() : 0))),
      ),
      Keyboard.addListener(HIDE, () => setHeight(0)),
    ];
    return () => stops.forEach((stop) => stop.remove());
  }, []);
  return height;
};
