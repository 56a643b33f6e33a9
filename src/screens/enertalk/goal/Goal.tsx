import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { useRejectedLink } from '@/screens/common/sessionErrors';
import { useLinkedLoad } from '@/screens/common/useLinkedLoad';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { toTargetId, type UsageSummary } from '@/store/domain/externalService/energy/summary';
import type { GoalSetting } from '@/store/domain/externalService/enertalk/selectors';
import { useAppDispatch } from '@/store/hooks';
import { dateTime, t } from '@/translations';
import {
  Caption,
  Icon,
  tabular,
  ThemeView,
  Title,
  Touchable,
} from '@/view/components/uiComponents';
import { iconSize, margin, padding, smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { toUnitValue } from '../goals';
import { GoalWaveButton } from '../GoalWaveButton';

const selectors = domain.selectors.externalService.enertalk;
const { fetchThisMonthUsages } = domain.actions.externalService.enertalk;

interface ValueOptions {
  tagId?: string;
  goalSetting: GoalSetting;
  monthSummary: UsageSummary;
}

/** Returns the goal, the current usage and the forecast, in the unit of the goal. */
export const toValueLabels = ({ tagId, goalSetting, monthSummary }: ValueOptions) => {
  const { type = 'usage', goal } = goalSetting[toTargetId({ tagId })] ?? {};
  return {
    goal: toUnitValue(type, { charge: goal, usage: goal }) ?? '',
    current: toUnitValue(type, monthSummary.current) ?? '',
    forecast: toUnitValue(type, monthSummary.forecast) ?? '',
  };
};

/** Shows this month's usage and its forecast beside the goal. */
export const Goal = ({ navigation, route }: ScreenProps<RouteParams['Enertalk_Goal']>) => {
  const { siteId = '', tagId } = route.params ?? {};
  const { colors } = useTheme();
  const dispatch = useAppDispatch();
  useLinkedLoad('enertalk', () => dispatch(fetchThisMonthUsages.request({ siteId, tagId })), {
    when: !!siteId,
    reloadOnForeground: true,
    onRejectedLink: useRejectedLink('enertalk'),
  });
  const goalSetting = useSelector(selectors.getGoalSetting);
  const monthSummary = useSelector((state: AppState) =>
    selectors.getMonthSummaryData(state, { tagId }),
  );
  const { goal, current, forecast } = toValueLabels({ tagId, goalSetting, monthSummary });
  const [start, now] = [dateTime().startOf('month'), dateTime()].map((moment) =>
    moment.format('lll'),
  );
  // Replaces this screen, so that the way back from the setting doesn't lead here.
  const onSettingPress = () => navigation.replace('Enertalk_GoalSetting', route.params);
  return (
    <ThemeView backgroundColor={colors.surface}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.term}>
          {[`${start}~`, now].map((moment) => (
            <Caption key={moment} numberOfLines={1} color={colors.primary} style={tabular}>
              {moment}
            </Caption>
          ))}
        </View>
        <GoalWaveButton
          tagId={tagId}
          size={iconSize.waveChart.goalSetting}
          textComponent={Title}
          disabled
        />
        <View style={styles.lines}>
          <View style={styles.goal}>
            <Title bold style={tabular}>
              {t('Goal label', { label: goal })}
            </Title>
            <Touchable
              accessibilityLabel={t('Goal setting')}
              onPress={onSettingPress}
              style={styles.setting}
            >
              <Icon name="setting" size={iconSize.sm} color={colors.primary} />
            </Touchable>
          </View>
          <Title style={tabular}>{t('Current Use label', { label: current })}</Title>
          <Title style={tabular}>{t('Forecast Use label', { label: forecast })}</Title>
        </View>
      </ScrollView>
    </ThemeView>
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: margin.vertical.xl, padding: padding.horizontal.lg },
  // Lines break between the two dates, never inside of one.
  term: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  lines: { gap: margin.vertical.md },
  goal: { flexDirection: 'row', alignItems: 'center' },
  setting: {
    width: smallestTarget,
    height: smallestTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
