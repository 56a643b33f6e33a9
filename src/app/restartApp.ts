import { reloadAppAsync } from 'expo';

import { persistence } from '@/store/app';

/** Begins a new run with the stored state. What the member was typing is lost. */
export const restartApp = async () => {
  await persistence.flush().catch(() => {});
  await reloadAppAsync();
};
