import { core } from '@/store/core';
import type { AppDispatch } from '@/store/createAppStore';
import { domain } from '@/store/domain';

const { addDevice: add } = domain.actions.newDevice;

/** Brings a device into the home, and settles with the id of its record and whether that is new. */
export const addDevice = async (
  dispatch: AppDispatch,
  found: Parameters<typeof add.request>[0],
) => {
  const added = await dispatch(add.request(found));
  // Nothing is written to a device whose member has signed out meanwhile.
  if (!added) throw new Error('The member has left.');
  return added;
};

/** After its first device a home counts as installed. */
export const markInstalled = (dispatch: AppDispatch, id: string) =>
  dispatch(core.actions.site.updateSite.request({ id, option: { installed: true } }));
