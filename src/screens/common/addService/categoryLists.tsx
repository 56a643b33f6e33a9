import { useSelector } from 'react-redux';

import { NavigationService } from '@/platform/navigation';
import { getDeviceCategories, type DeviceCategory } from '@/screens/common/deviceCategories';
import { PACKAGE } from '@/screens/common/devicePackages';
import { domain } from '@/store/domain';
import { t, tName } from '@/translations';

import { DeviceCategoryCard, ExternalCategoryCard } from './CategoryCard';
import { getExternalCategories, type ExternalCategory } from './externalCategories';
import { useAddRemoteController } from './useAddRemoteController';

// In this edition, only the catalogue shows these lists. Members add kits and links with the
// server's cards.

const { CONTROL_DEVICE } = PACKAGE;
const { getLinksOfHome } = domain.selectors.externalService.external;

/** The kits that the home can add, each with a button that opens its guide. */
export const DeviceKitList = () => {
  const categories = useSelector(getDeviceCategories);
  const openGuide = (pack: string) => void NavigationService.push('InitialSetting', { pack });
  const openControllers = useAddRemoteController(() => openGuide(CONTROL_DEVICE.id));
  const onAddDeviceKitPress = ({ pack }: DeviceCategory) =>
    pack === CONTROL_DEVICE.id ? openControllers() : openGuide(pack);
  return categories.map((category) => (
    <DeviceCategoryCard
      key={category.pack}
      deviceCategory={category}
      buttons={[{ label: t('Add'), onPress: onAddDeviceKitPress }]}
    />
  ));
};

/** The services that the home can be linked to, each with a button that opens its sign-in page. */
export const ExternalList = () => {
  const categories = useSelector(getExternalCategories);
  const links = useSelector(getLinksOfHome);
  const onAddExternalPress = ({ pack, title }: ExternalCategory) =>
    void NavigationService.push('ServiceStack_ExternalSignIn', {
      serviceId: pack,
      serviceName: tName(pack),
      title,
    });
  return categories.map((category) => (
    <ExternalCategoryCard
      key={category.pack}
      deviceCategory={category}
      externalInfo={{ serviceId: category.pack }}
      buttons={[
        {
          label: t('Add'),
          onPress: onAddExternalPress,
          disabled: !!links[category.pack]?.authKey,
        },
      ]}
    />
  ));
};
