import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { toTargetId } from '@/store/domain/externalService/energy/summary';
import { Caption, Touchable, type TypographyComponent } from '@/view/components/uiComponents';
import { WaveGauge } from '@/view/components/WaveGauge';
import { padding, wd, windowSize } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useFontScale } from '@/view/useFontScale';

import { isOverForecast, toGoalRate, toTargetLabel } from './goals';

interface Props {
  tagId?: string;
  onPress?: () => void;
  disabled?: boolean;
  size?: number;
  textComponent?: TypographyComponent;
  style?: StyleProp<ViewStyle>;
}

const selectors = domain.selectors.externalService.enertalk;

/** How much of this month's goal is left. */
export const GoalWaveButton = ({
  tagId,
  size = wd(124),
  textComponent: Text = Caption,
  ...button
}: Props) => {
  const { gradient } = useTheme();
  const targetId = toTargetId({ tagId });
  const goalSetting = useSelector(selectors.getGoalSetting);
  const monthSummary = useSelector((state: AppState) =>
    selectors.getMonthSummaryData(state, { tagId }),
  );
  const goal = goalSetting[targetId];
  const options = { targetId, goalSetting, monthSummary };
  const rate = toGoalRate(options);
  const { colors } = isOverForecast(options) ? gradient.secondary : gradient.primary;
  return (
    <Touchable {...button}>
      <WaveGauge
        size={Math.min(size * Math.min(MOST_GROWTH, useFontScale()), WIDEST)}
        percentage={Number(rate)}
        colors={Number(rate) ? colors : null}
      >
        <Text center bold style={styles.label}>
          {toTargetLabel(goal, rate)}
        </Text>
      </WaveGauge>
    </Touchable>
  );
};

/** The gauge grows with large print, up to this factor. */
const MOST_GROWTH = 1.6;
const WIDEST = windowSize.width - 2 * padding.horizontal.lg;

const styles = StyleSheet.create({ label: { paddingHorizontal: padding.horizontal.md } });
