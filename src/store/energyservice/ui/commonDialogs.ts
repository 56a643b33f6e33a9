import { t } from '@/translations';

import { createDialogMap } from './dialogMap';

export const commonDialogs = createDialogMap({
  signInFailure: () => ({
    visible: true,
    type: 'ERROR',
    title: t('sign in failure'),
    content: t('I could not log in. Please check your login ID and password and log in again.'),
    buttons: [{ label: t('Close up') }],
  }),
  systemError: () => ({
    visible: true,
    type: 'ERROR',
    title: t('System error'),
    content: t('A system error has occurred.'),
    buttons: [{ label: t('Close up') }],
  }),
  /** Shows nothing for any error, but closes a dialog that is open. */
  commonError: (_error: unknown) => ({}),
});
