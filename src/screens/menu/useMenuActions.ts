import { useAppDispatch } from '@/store/hooks';

import type { MenuAction } from './menuTables';

/** The rows that open a page of the utility's. */
export const useMenuActions = (): Record<MenuAction, () => void> => {
  const dispatch = useAppDispatch();
  const open = (webLinkId: string) => () =>
    void dispatch({ type: 'domain.appService.weblink/weblinkFlow', payload: { id: webLinkId } });
  return {
    onPressPastElectricityBill: open('MENU_PAST_BILL_SCREEN'),
    onPressFAQ: open('MENU_FAQ_SCREEN'),
    onPressWishingToWithDraw: open('MENU_WISHING_TO_WITHDRAW_SCREEN'),
  };
};
