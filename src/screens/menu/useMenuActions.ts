import { domain } from '@/store/domain';
import type { WeblinkId } from '@/store/domain/appService/weblink/weblinks';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { ignoreResult, useSend } from '@/view/screen/useSend';

import type { MenuAction } from './menuTables';

const { weblinkFlow } = domain.actions.appService.weblink.weblink;

/** The menu items that open a web page of the utility. */
export const useMenuActions = (): Record<MenuAction, () => void> => {
  const dispatch = useAppDispatch();
  // The flow shows errors itself.
  const page = useSend({
    send: (weblinkId: WeblinkId) => dispatch(awaited(weblinkFlow({ weblinkId }))),
    failed: ignoreResult,
  });
  return {
    onPressPastElectricityBill: () => page.send('MENU_PAST_BILL_SCREEN'),
    onPressFAQ: () => page.send('MENU_FAQ_SCREEN'),
    onPressWishingToWithDraw: () => page.send('MENU_WISHING_TO_WITHDRAW_SCREEN'),
  };
};
