import { reloadAppAsync } from 'expo';

import { persistence } from '@/store/app';

/** Restarts the app with the stored state. Unsaved input is lost. */
export const restartApp = async () => {
  await persistence.flush().catch(() => {});
  await reloadAppAsync();
};
