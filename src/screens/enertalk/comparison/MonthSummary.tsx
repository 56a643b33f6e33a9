import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { AppState } from '@/store/createAppStore';
import { t } from '@/translations';
import { ChangeGroup } from '@/view/components/ChangeGroup';
import { Caption, H3, oneLine, Paragraph, tabular } from '@/view/components/uiComponents';
import { borderWidth, height, margin, padding, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useFontScale } from '@/view/useFontScale';

import {
  getMonthUsageSummary,
  toMonthSummaryLabel,
  toMonthSummaryTitle,
  type MonthProps,
} from './monthLabels';

/** The month's cost for similar households and for this home, which a tap switches to energy. */
export const MonthSummary = (props: MonthProps) => {
  const summary = useSelector((state: AppState) => getMonthUsageSummary(state, props));
  const { meanChargeLabel, monthChargeLabel, ...usage } = toMonthSummaryLabel(summary);
  const { averageTitle, achievementTitle } = toMonthSummaryTitle(props.selectedDay);
  const toUnit = (value: number | undefined, unit: string) =>
    summary.loading || !Number.isFinite(value) ? '' : unit;
  const { mean, month } = summary;
  const yen = t('Monetary unit');
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <UsageCircle
          title={averageTitle}
          value={meanChargeLabel}
          unit={toUnit('charge' in mean ? mean.charge : undefined, yen)}
        />
      </View>
      <ChangeGroup style={styles.half}>
        <UsageCircle
          isFilled
          title={achievementTitle}
          value={monthChargeLabel}
          unit={toUnit(month.charge, yen)}
        />
        <UsageCircle
          isFilled
          title={achievementTitle}
          value={usage.monthUsageLabel}
          unit={toUnit(month.usage, usage.monthUsageUnit)}
        />
      </ChangeGroup>
    </View>
  );
};

interface CircleProps {
  title: string;
  value: string;
  unit: string;
  isFilled?: boolean;
}

const UsageCircle = ({ title, value, unit, isFilled = false }: CircleProps) => {
  const { colors } = useTheme();
  const size = Math.min(height.usageCircle * useFontScale(), LARGEST);
  const color = isFilled ? colors.onPrimary : colors.primary;
  const circle = {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderColor: colors.primary,
    backgroundColor: isFilled ? colors.primary : colors.transparent,
  };
  return (
    <View style={styles.column}>
      <Caption center color={colors.primary}>
        {title}
      </Caption>
      <View style={[styles.circle, circle]}>
        <H3 bold center {...oneLine} color={color} style={tabular}>
          {value}
        </H3>
        {unit ? (
          <Paragraph bold color={color}>
            {unit}
          </Paragraph>
        ) : null}
      </View>
    </View>
  );
};

/** At this size, two circles still fit beside each other. */
const LARGEST = wd(160);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', padding: padding.horizontal.md },
  half: { flex: 1 },
  column: { alignItems: 'center', gap: margin.vertical.md },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: borderWidth.bold,
    padding: padding.horizontal.md,
  },
});
