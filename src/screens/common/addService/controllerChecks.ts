import type { RemoteRecord } from '@/api/remocon';
import type { ControlDevice } from '@/store/domain/service/remocon/controllers';

export const isNotFoundControlDevice = (controllers: readonly ControlDevice[]) =>
  !controllers.length;

/** The controllers that the home has remotes for, and the member's account doesn't know. */
export const getNotMatchedControlDevices = (
  controllers: readonly ControlDevice[],
  idsOfRemocons: readonly string[],
) => idsOfRemocons.filter((id) => !controllers.some(({ macAddress }) => macAddress === id));

export const existsNotMatchedControlDevice = (ids: readonly string[]) => ids.length > 0;

/** Users of the maker, by their name there. */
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
