import { domain } from '@/store/domain';
import type { WeblinkId } from '@/store/domain/appService/weblink/weblinks';
import { useAppDispatch } from '@/store/hooks';

import type { MenuAction } from './menuTables';

/** The rows that open a page of the utility's. */
export const useMenuActions = (): Record<MenuAction, () => void> => {
  const dispatch = useAppDispatch();
  const open = (weblinkId: WeblinkId) => () =>
    void dispatch(domain.actions.appService.weblink.weblink.weblinkFlow({ weblinkId }));
  return {
    onPressPastElectricityBill: open('MENU_PAST_BILL_SCREEN'),
    onPressFAQ: open('MENU_FAQ_SCREEN'),
    onPressWishingToWithDraw: open('MENU_WISHING_TO_WITHDRAW_SCREEN'),
  };
};
