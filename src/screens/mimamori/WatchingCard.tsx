import { useSelector } from 'react-redux';

import { NavigationService } from '@/platform/navigation';
import {
  MimamoriPicture,
  useOpenMimamoriSetup,
} from '@/screens/common/addService/mimamoriAddition';
import { PictureCard } from '@/screens/common/PictureCard';
import type { AppServiceItem } from '@/store/domain/appService/card/cardSlice';
import { t } from '@/translations';
import { iconSize } from '@/view/sizes';

import { getWatch } from './getWatch';

/**
 * Opens the settings of the home's watch. The server also sends the card for some homes without
 * one, where it starts the setup.
 */
export const WatchingCard = ({ item }: { item: AppServiceItem }) => {
  const hasWatch = !!useSelector(getWatch).id;
  const addition = useOpenMimamoriSetup();
  const openSetting = () =>
    NavigationService.navigate('ServiceStack_MimamoriSetting', { type: item.type, item });
  return (
    <PictureCard
      name={t('Watching service')}
      picture={<MimamoriPicture size={iconSize.serviceCard} isBusy={addition.isSending} />}
      onPress={() => (hasWatch ? openSetting() : addition.send())}
    />
  );
};
