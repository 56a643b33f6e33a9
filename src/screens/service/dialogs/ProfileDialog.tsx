import { useState } from 'react';

import { DIALOG } from '@/config/constants';
import { NavigationService } from '@/platform/navigation';
import { t } from '@/translations';
import { Dialog } from '@/view/components/uiComponents';

const OVER_HOME = ['Service'];

/** Asks for what the home's services need to know, and leads to the form. */
export const ProfileDialog = () => {
  const [visible, setVisible] = useState(true);
  const update = () => {
    setVisible(false);
    NavigationService.navigate('UserSetting', {
      label: 'Profile Setting',
      visibleBackPress: false,
    });
  };
  return (
    <Dialog
      visible={visible}
      type={DIALOG.TYPE.INFO}
      title={t('Request to update your profile')}
      content={t('Please update your profile to provide our services.')}
      closeLabel={t('Update')}
      onClose={update}
      showAllowedScreens={OVER_HOME}
    />
  );
};
