import { useEffect, useEffectEvent } from 'react';

import { NavigationService } from '@/platform/navigation';
import { t } from '@/translations';
import { useAsk } from '@/view/screen/useAsk';

/** Asks for what the home's services need to know, and leads to the form. */
export const ProfileDialog = () => {
  const { tell } = useAsk();
  const ask = useEffectEvent(async () => {
    await tell({
      type: 'info',
      title: t('Request to update your profile'),
      content: t('Please update your profile to provide our services.'),
      closeLabel: t('Update'),
    });
    NavigationService.navigate('UserSetting', {
      label: 'Profile Setting',
      visibleBackPress: false,
    });
  });
  useEffect(() => void ask(), []);
  return null;
};
