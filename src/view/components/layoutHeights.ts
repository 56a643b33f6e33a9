import type { EdgeInsets } from 'react-native-safe-area-context';

import { hd, height, windowSize } from '../sizes';
import { useIsLargePrint } from '../useFontScale';

/** The height of the header, including the phone's status bar. */
export const getHeaderHeight = ({ top }: EdgeInsets) => height.appBar + top;

/** The height of the tab bar, including the safe area below it. */
export const getBottomHeight = ({ bottom }: EdgeInsets, isLandscape = false) =>
  isLandscape ? 29 : height.tabBar + bottom;

/**
 * How far the home's picture in the tab bar extends above the bar. In large print, the name below
 * lifts the picture higher. Buttons must not be covered by it.
 */
export const useHomeOverhang = () => hd(useIsLargePrint() ? 38 : 22);

/** The greatest height of a dialog's content that leaves its title and buttons on the screen. */
export const getDialogMaxHeight = (insets: EdgeInsets) => {
  const bars = getHeaderHeight(insets) + getBottomHeight(insets);
  const fixed = bars + height.dialog.actions + height.dialog.title;
  return Math.min(windowSize.height, windowSize.height - fixed);
};
