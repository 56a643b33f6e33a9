import type { DialogProps } from '@/store/runtime/dialog';
import { t } from '@/translations';

import { confirm } from '../uiScreen/dialog';
import { isMaintenance } from './errorStatus';

/** The dialogs that the utility's services share. */
export const appServiceDialogs = {
  Maintenance: (): DialogProps => ({
    visible: true,
    type: 'ERROR',
    title: t('under_maintenance'),
    content: { component: 'MaintenanceContent' },
    buttons: [{ label: t('Confirm') }],
  }),
  Error: (): DialogProps => ({
    visible: true,
    type: 'ERROR',
    title: t('Error'),
    content: t('An error has occurred. Please try again after a while.'),
    buttons: [{ label: t('Confirm') }],
  }),
  RefreshTokenError: (): DialogProps => ({
    visible: true,
    type: 'ERROR',
    title: t('Authentication Failure'),
    content: t('An authentication error has occurred. Please log out and then log in again.'),
    buttons: [{ label: t('Sign Out'), buttonAction: confirm, reverseStyle: true }],
  }),
};

/** Returns the dialog for a failed request to the utility. */
export const toFailureDialog = (error: unknown) =>
  isMaintenance(error) ? appServiceDialogs.Maintenance() : appServiceDialogs.Error();
