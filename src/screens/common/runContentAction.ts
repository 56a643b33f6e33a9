import type { AppDispatch } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { onActionPress, type ContentAction } from '@/store/domain/contentAction';

/** Runs the action of a home card, and logs the address that it opens. */
export const runContentAction = <Item extends { contents?: ContentAction }>(
  item: Item,
  dispatch: AppDispatch,
) =>
  onActionPress({
    item,
    logActionUrl: () =>
      dispatch(
        domain.actions.log.logActionUrl({
          navigation: { state: { routeName: 'Service' } },
          item,
        }),
      ),
  });
