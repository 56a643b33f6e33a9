import { useSelector } from 'react-redux';

import { NavigationService } from '@/platform/navigation';
import { MimamoriPicture, useMimamoriAddition } from '@/screens/common/addService/mimamoriAddition';
import { PictureCard } from '@/screens/common/PictureCard';
import { domain } from '@/store/domain';
import type { AppServiceItem } from '@/store/domain/appService/card/cardSlice';
import { t } from '@/translations';
import { iconSize } from '@/view/sizes';

const { mimamori } = domain.selectors.appService.mimamori.mimamori;

/**
 * Leads to the home's watch. The platform shows it to some homes that have none yet: there it leads
 * to a new one.
 */
export const WatchingCard = ({ item }: { item: AppServiceItem }) => {
  const hasWatch = !!useSelector(mimamori).id;
  const addition = useMimamoriAddition();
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
