import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { NORITZ_CONSTANTS } from '@/store/domain/externalService/noritz/constants';
import { t, type TextKey } from '@/translations';
import { Caption, H2, tabular } from '@/view/components/uiComponents';
import { fontSizes, height, margin, width } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { toFigure } from '../reportedValues';
import { getAmountArray, isTargetAmount } from './status';

type Figure = string | number | undefined;

interface Props {
  temperatures: Figure;
  amount: Figure;
  isPowerOn?: boolean;
}

/** The bath's settings for temperature and water level. The app can't change them. */
export const BathFigures = ({ temperatures, amount, isPowerOn }: Props) => (
  <View style={styles.figures}>
    <Panel target="Temperature" figure={temperatures} isPowerOn={isPowerOn}>
      <Caption bold>{t('Temperature unit')}</Caption>
    </Panel>
    <Panel target="Temperature level" figure={amount} isPowerOn={isPowerOn}>
      <LevelGraph amount={amount || 0} isPowerOn={isPowerOn} />
    </Panel>
  </View>
);

interface PanelProps extends Pick<Props, 'isPowerOn'> {
  target: TextKey;
  figure: Figure;
  children: ReactNode;
}

const Panel = ({ target, figure, isPowerOn, children }: PanelProps) => {
  const { colors } = useTheme();
  return (
    <View>
      <Caption color={colors.caption}>{t('Set target', { target })}</Caption>
      <View style={styles.panel}>
        <H2 bold color={isPowerOn ? colors.text : colors.caption} style={[tabular, styles.figure]}>
          {toFigure(figure)}
        </H2>
        {children}
      </View>
    </View>
  );
};

interface GraphProps extends Pick<Props, 'isPowerOn'> {
  amount: string | number;
}

const LevelGraph = ({ amount, isPowerOn }: GraphProps) => {
  const { colors } = useTheme();
  const toColor = (step: number) => {
    if (!isPowerOn) return colors.disabled;
    return isTargetAmount(amount, step) ? colors.primary : colors.border;
  };
  return (
    <View style={styles.graph}>
      {getAmountArray(NORITZ_CONSTANTS.BATH.MAX_AMOUNT).map((step) => (
        <View key={step} style={[styles.bar, { backgroundColor: toColor(step) }]} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  figures: { gap: margin.vertical.md },
  panel: { flexDirection: 'row', alignItems: 'flex-end', gap: margin.horizontal.sm },
  figure: { fontSize: fontSizes.bath, lineHeight: fontSizes.bath * 1.3 },
  graph: {
    width: width.bathLevelGraph,
    height: height.bathLevelGraph,
    gap: 2,
    marginTop: margin.vertical.md,
    marginLeft: margin.horizontal.md,
  },
  bar: { flex: 1, borderRadius: 2 },
});
