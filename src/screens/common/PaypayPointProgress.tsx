import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { calcRemainingPoint, parseBillForJP } from '@/store/domain/service/point/points';
import { t } from '@/translations';
import { Caption, CaptionSmall, SvgUri, tabular, Title } from '@/view/components/uiComponents';
import { iconSize, margin, wd } from '@/view/sizes';

import { ProgressBarGraph } from './ProgressBarGraph';

interface Props {
  point?: number;
  min?: number;
  max?: number;
  color: string;
}

/** How many points are still missing to the next gift card. */
export const PaypayPointProgress = ({ point = 0, min = 0, max = 100, color }: Props) => (
  <View style={styles.progress}>
    <View style={styles.row}>
      <SvgUri svgXmlData={svgIcons.paypay} width={iconSize.xs} height={iconSize.xs} />
      <CaptionSmall>{t('Until acquisition')}</CaptionSmall>
      <Title bold style={[tabular, styles.figure]}>
        {parseBillForJP(calcRemainingPoint({ need: max - min, have: point }))}
        <Caption bold>{t('Point unit')}</Caption>
      </Title>
    </View>
    <ProgressBarGraph point={point} min={min} max={max} interval={10} activeColor={color} />
  </View>
);

const styles = StyleSheet.create({
  progress: { gap: margin.vertical.xs },
  // In large print the figure has a line of its own.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: wd(4) },
  figure: { marginLeft: 'auto' },
});
