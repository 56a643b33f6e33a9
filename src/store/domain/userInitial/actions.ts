import type { CustomerRegistration, InstallableInfo } from '@/api/userInitial';
import { toActionType } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

/** The devices and services that can be added, and the home for them. */
export type Installable = InstallableInfo & { siteId?: string };

const types = toActionType('userInitial', 'domain');

export const userInitialActions = {
  actionType: types,
  fetchInstallable: toRequestActions<string, Installable>(types.FETCH, { awaited: true }),
  registerCustomerId: toRequestActions<CustomerRegistration, unknown>(types.CREATE, {
    awaited: true,
  }),
};
