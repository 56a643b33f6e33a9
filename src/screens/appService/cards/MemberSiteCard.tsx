import { StyleSheet } from 'react-native';

import memberSite from '@/assets/images/appService/weblink.svg';
import { PictureCard } from '@/screens/common/PictureCard';
import { domain } from '@/store/domain';
import type { AppServiceItem } from '@/store/domain/appService/card/cardSlice';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { Image } from '@/view/components/uiComponents';

import { homeLogSource } from './homeLogSource';
import { useIsOpening } from './useIsOpening';

/** Opens the member's own pages on the utility's website. */
export const MemberSiteCard = ({ item }: { item: AppServiceItem }) => {
  const dispatch = useAppDispatch();
  const { weblinkFlow } = domain.actions.appService.weblink.weblink;
  return (
    <PictureCard
      name={t('member_site top')}
      isBusy={useIsOpening(item)}
      picture={<Image source={memberSite} style={styles.picture} contentFit="contain" />}
      onPress={() =>
        dispatch(
          weblinkFlow({ weblinkId: 'HOME_MEMBER_SITE_SCREEN', navigation: homeLogSource, item }),
        )
      }
    />
  );
};

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
