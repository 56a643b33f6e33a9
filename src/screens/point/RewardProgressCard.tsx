import type { ComponentProps } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import { svgIcons } from '@/assets/icons';
import { Progress } from '@/screens/common/Progress';
import { t } from '@/translations';
import { Caption, CaptionSmall, Headline, SvgUri, tabular } from '@/view/components/uiComponents';
import { palette } from '@/view/palette';
import { iconSize, margin, padding, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { getPointData, POINT } from './selectors';

const MIN = POINT.INITIAL_POINT.DEFAULT;
const MAX = POINT.NEED_POINT.PAYPAY;

/** How far it is to the next gift card. */
export const RewardProgressCard = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { colors } = useTheme();
  const { point, remainingPoint } = useSelector(getPointData);
  return (
    <View style={[styles.card, { backgroundColor: colors.surface }, style]}>
      <View style={styles.row}>
        <RewardTargetLabel iconProps={{ svgXmlData: svgIcons.paypay }} />
        <RewardRemainingValue
          remainingValue={remainingPoint}
          remainingValueUnit={t('Point unit')}
        />
      </View>
      <Progress
        minValue={MIN}
        maxValue={MAX}
        value={point}
        color={palette.paypay}
        style={styles.bar}
      />
      <ProgressRangeLabel minValue={MIN} maxValue={MAX} />
    </View>
  );
};

const RewardTargetLabel = ({ iconProps }: { iconProps: ComponentProps<typeof SvgUri> }) => (
  <View style={styles.target}>
    <SvgUri width={iconSize.sm} height={iconSize.sm} {...iconProps} />
    <Caption bold>{t('Until the next target', { target: 'Gift card' })}</Caption>
  </View>
);

interface RemainingProps {
  remainingValue: string | null;
  remainingValueUnit: string;
}

const RewardRemainingValue = ({ remainingValue, remainingValueUnit }: RemainingProps) => (
  <Caption bold>
    {`${t('After')} `}
    <Headline bold style={tabular}>
      {remainingValue}
    </Headline>
    {` ${remainingValueUnit}`}
  </Caption>
);

const ProgressRangeLabel = ({ minValue, maxValue }: { minValue: number; maxValue: number }) => {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <CaptionSmall color={colors.caption}>{minValue}</CaptionSmall>
      <CaptionSmall color={colors.caption}>{maxValue}</CaptionSmall>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    gap: margin.vertical.sm,
    paddingHorizontal: padding.horizontal.lg,
    paddingVertical: padding.vertical.lg,
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  target: { flexDirection: 'row', alignItems: 'center', gap: wd(8) },
  bar: { borderRadius: wd(6), overflow: 'hidden' },
});
