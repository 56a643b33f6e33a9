import type { CustomerRegistration, InstallableInfo } from '@/api/userInitial';
import { toActionType } from '@/store/runtime/actionTypes';
import { toRequestActions } from '@/store/runtime/requestActions';

const types = toActionType('userInitial', 'domain');

export const userInitialActions = {
  actionType: types,
  fetchInstallable: toRequestActions<string, InstallableInfo>(types.FETCH, { awaited: true }),
  registerCustomerId: toRequestActions<CustomerRegistration, unknown>(types.CREATE, {
    awaited: true,
  }),
};
