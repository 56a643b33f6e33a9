import type { EdgeInsets } from 'react-native-safe-area-context';

import { hd, height, windowSize } from '../sizes';
import { useIsLargePrint } from '../useFontScale';

/** How much the header takes, with the system's bar above it. */
export const getHeaderHeight = ({ top }: EdgeInsets) => height.appBar + top;

/** How much the tab bar takes, with the space that a phone keeps below it. */
export const getBottomHeight = ({ bottom }: EdgeInsets, isLandscape = false) =>
  isLandscape ? 29 : height.tabBar + bottom;

/**
 * How far the home's picture stands out above the tab bar; its name lifts it higher in large print. What is
 * pressed stays clear of it.
 */
export const useHomeOverhang = () => hd(useIsLargePrint() ? 38 : 22);

/** What a dialog's content may take, so that its title and buttons stay on the screen. */
export const getDialogMaxHeight = (insets: EdgeInsets) => {
  const bars = getHeaderHeight(insets) + getBottomHeight(insets);
  const fixed = bars + height.dialog.actions + height.dialog.title;
  return Math.min(windowSize.height, windowSize.height - fixed);
};
