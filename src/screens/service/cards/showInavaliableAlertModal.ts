import { domain } from '@/store/domain';
import { t } from '@/translations';

/** Tells that a card belongs to a service that this version of the app doesn't know. */
export const showInavaliableAlertModal = () =>
  domain.actions.uiScreen.dialog.showDialog({
    dialog: {
      visible: true,
      type: 'ALERT',
      title: t('The service is not available.'),
      content: t('This service is not available. Please try with the latest app.'),
      buttons: [{ label: t('Confirm') }],
    },
  });
