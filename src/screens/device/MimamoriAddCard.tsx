import { CategoryCard } from '@/screens/common/addService/CategoryCard';
import {
  MimamoriPicture,
  useOpenMimamoriSetup,
} from '@/screens/common/addService/mimamoriAddition';
import { t } from '@/translations';
import { hd } from '@/view/sizes';

/** Opens the setup of the watch, which reports unusual electricity usage. */
export const MimamoriAddCard = () => {
  const addition = useOpenMimamoriSetup();
  return (
    <CategoryCard
      picture={<MimamoriPicture size={hd(64)} isBusy={addition.isSending} />}
      label={t('Mimamori_support_service_with_br')}
      texts={[
        t(
          'This service notifies the registered e-mail address when the electricity usage status of the watched person is different from usual.',
        ),
      ]}
      buttons={[{ label: t('Add'), onPress: () => addition.send(), disabled: false }]}
    />
  );
};
