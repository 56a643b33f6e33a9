import { core } from '@/store/core';
import type { AppDispatch } from '@/store/createAppStore';
import { domain } from '@/store/domain';

const { addDevice: add } = domain.actions.newDevice;

type Found = Parameters<typeof add.request>[0];

/** Brings a device into the home. One that is there already stays as it is. */
export const addDeviceToHome = async (dispatch: AppDispatch, found: Found) => {
  const added = await dispatch(add.request(found));
  // Nothing is written to a device whose member has signed out meanwhile.
  if (!added) throw new Error('The member has left.');
  return added;
};

/** The same, under the name that the member has typed. It settles with the id of the record. */
export const addNamedDevice = async (dispatch: AppDispatch, found: Found) => {
  const { siteId, name } = found;
  const { id, name: known } = await addDeviceToHome(dispatch, found);
  if (name && name !== known) {
    await dispatch(core.actions.device.updateDevice.request({ siteId, id, name }));
  }
  return id;
};

/** After its first device a home counts as installed. */
export const markHomeInstalled = (dispatch: AppDispatch, id: string) =>
  dispatch(core.actions.site.updateSite.request({ id, option: { installed: true } }));
