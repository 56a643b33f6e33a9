import { getBottomSpace, getStatusBarHeight, height, windowSize } from '../sizes';

/** How much the header takes, with the system's bar above it. */
export const getHeaderHeight = () => height.appBar + getStatusBarHeight();

/** How much the tab bar takes, with the space that a phone keeps below it. */
export const getBottomHeight = (isLandscape = false) =>
  isLandscape ? 29 : height.tabBar + getBottomSpace();

/** What a dialog's content may take, so that its title and buttons stay on the screen. */
export const getDialogMaxHeight = () => {
  const fixed = getHeaderHeight() + getBottomHeight() + height.dialog.actions + height.dialog.title;
  return Math.min(windowSize.height, windowSize.height - fixed);
};
