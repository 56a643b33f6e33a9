import { StyleSheet, View } from 'react-native';

import mascot from '@/assets/images/appService/corvieApologyPage.svg';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import {
  ActiveButton,
  Caption,
  Image,
  Paragraph,
  UnderlineLinkedText,
} from '@/view/components/uiComponents';
import { hd, margin, smallestTarget, wd } from '@/view/sizes';

import { useWeblink } from './useWeblink';

/** Shown if none of the member's contracts can be watched. */
export const AreaNotCoveredContent = () => {
  const dispatch = useAppDispatch();
  const open = useWeblink();
  const { clickDialogConfirm } = domain.actions.appService.mimamori.mimamori;
  return (
    <View style={styles.column}>
      <Image source={mascot} style={styles.picture} contentFit="contain" />
      <Paragraph center>
        {t('sorry. Customers cannot use the electric de watching support.')}
      </Paragraph>
      <ActiveButton
        label={t('Confirm')}
        height={smallestTarget}
        onPress={() => dispatch(clickDialogConfirm())}
      />
      <View>
        <Caption center>{t('Regarding the conditions of use')}</Caption>
        <UnderlineLinkedText textComponent={Caption} onPress={() => open('MIMAMORI_FAQ_SCREEN')}>
          {t('Please check the frequently asked questions.')}
        </UnderlineLinkedText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: margin.vertical.lg },
  picture: { width: wd(140), height: hd(140), alignSelf: 'center' },
});
