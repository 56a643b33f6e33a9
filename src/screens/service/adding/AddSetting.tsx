import { NavigationService } from '@/platform/navigation';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import { t } from '@/translations';

import { ServiceCard } from './ServiceCard';
import { ServicePage } from './ServicePage';
import { FIRST_MODEL } from './setup';

const { RULE, REMOCON } = DOMAIN_CONSTANT.SERVICE.TYPE;

export const SERVICE_CATEGORY_LIST = [
  {
    id: RULE,
    name: 'ORVEL service',
    description: 'We provide life related services using Orvel Hub and sensors.',
  },
  {
    id: REMOCON,
    name: 'Home appliance control',
    description:
      'Provides a service that allows you to operate home appliances with your smartphone using home appliance remote controller.',
  },
] as const;

type Category = (typeof SERVICE_CATEGORY_LIST)[number];

const open = (category: Category) =>
  category.id === REMOCON
    ? NavigationService.navigate('RemoconSignIn', { category })
    : NavigationService.navigate('ServiceList', {
        category,
        isServiceFlow: true,
        model: FIRST_MODEL,
      });

/** The categories of services that can be added. */
export const AddSetting = () => (
  <ServicePage>
    {SERVICE_CATEGORY_LIST.map((category) => (
      <ServiceCard
        key={category.id}
        title={t(category.name)}
        description={t(category.description)}
        buttonLabel={t('Select')}
        onPress={() => open(category)}
      />
    ))}
  </ServicePage>
);
