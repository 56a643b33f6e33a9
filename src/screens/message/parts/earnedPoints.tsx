import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { t } from '@/translations';
import { Headline, SvgUri } from '@/view/components/uiComponents';
import type { Notice } from '@/view/screen/useAsk';
import { iconSize } from '@/view/sizes';

/** Tells how many points have just come in. */
export const toEarnedPointsNotice = (point: number): Notice => ({
  title: t('Earn points!', { point }),
  titleStyle: { fontSize: Headline.FONT_SIZE, lineHeight: 1.5 * Headline.FONT_SIZE },
  renderContent: () => (
    <View style={styles.coin}>
      <SvgUri
        svgXmlData={svgIcons.coinPoint}
        width={iconSize.point.coinPoint}
        height={iconSize.point.coinPoint}
      />
    </View>
  ),
});

const styles = StyleSheet.create({ coin: { alignItems: 'center' } });
