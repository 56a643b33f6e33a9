import type { RemoteRecord } from '@/api/remocon';
import { findController, type ControlDevice } from '@/store/domain/service/remocon/controllers';

export const isNotFoundControlDevice = (controllers: readonly ControlDevice[]) =>
  !controllers.length;

/** Returns the controllers that have remotes in the home, but aren't in the member's account. */
export const getNotMatchedControlDevices = (
  controllers: readonly ControlDevice[],
  idsOfRemocons: readonly string[],
) => idsOfRemocons.filter((id) => !findController(controllers, id));

export const existsNotMatchedControlDevice = (ids: readonly string[]) => ids.length > 0;

/** Whether the member uses another account at the controllers' maker than before. */
export const isAnotherRatocUser = (prevUser: string | undefined, user: string | undefined) =>
  !!prevUser && prevUser !== user;

export const existsRemocon = (remocons: readonly RemoteRecord[]) => remocons.length > 0;

export const isNeededDeletePrevRemocons = ({
  prevUser,
  user,
  remoconList,
}: {
  prevUser?: string;
  user?: string;
  remoconList: readonly RemoteRecord[];
}) => existsRemocon(remoconList) && isAnotherRatocUser(prevUser, user);
