import type { AppDispatch } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { onActionPress, type ContentAction } from '@/store/domain/contentAction';

/** Does what the contents of a home card ask for, and counts an opened address. */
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
