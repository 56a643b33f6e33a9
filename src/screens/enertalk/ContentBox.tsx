import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { NavigationService } from '@/platform/navigation';
import type { UsageTab } from '@/screens/common/usageWidgets';
import { domain } from '@/store/domain';
import energyConstants from '@/store/domain/externalService/energy/constants';
import { toTargetId, toYen, type UsageFigure } from '@/store/domain/externalService/energy/summary';
import { ChangeGroup } from '@/view/components/ChangeGroup';
import { margin, padding } from '@/view/sizes';
import { useFontScale } from '@/view/useFontScale';

import { GoalWaveButton } from './GoalWaveButton';
import { UsageContent } from './UsageContent';

interface Props {
  tab: UsageTab;
  title?: string;
  /** The id of the home at the meter's service. */
  siteId: string;
  tagId?: string;
  forecast?: Partial<UsageFigure>;
  current?: Partial<UsageFigure>;
  last?: Partial<UsageFigure>;
  /** The view to begin with: 0 is the forecast, 1 what was used until now. */
  modeIndex?: number;
  onChangeGroup?: (index: number) => void;
}

const { USAGE_TYPE } = energyConstants;
const selectors = domain.selectors.externalService.enertalk;

/** The figures of a month or a day, beside this month's goal. */
export const ContentBox = ({
  tab,
  title,
  siteId,
  tagId,
  modeIndex,
  onChangeGroup,
  ...figures
}: Props) => {
  const forecast = withYen(figures.forecast);
  const last = withYen(figures.last);
  const goalSetting = useSelector(selectors.getGoalSetting);
  const isLargePrint = useFontScale() > LARGE_PRINT;
  const openGoal = () => {
    const hasGoal = !!goalSetting[toTargetId({ tagId })];
    const params = { siteId, tagId, title };
    NavigationService.navigate(hasGoal ? 'Enertalk_Goal' : 'Enertalk_GoalSetting', params);
  };
  return (
    <View style={[styles.box, isLargePrint && styles.stacked]}>
      <GoalWaveButton tagId={tagId} onPress={openGoal} />
      <ChangeGroup
        initialIndex={modeIndex}
        onChangeGroup={onChangeGroup}
        style={isLargePrint ? styles.wide : styles.figures}
      >
        <UsageContent
          {...forecast}
          tab={tab}
          kind={USAGE_TYPE.FORECAST}
          last={last}
          isIncreased={forecast.charge > last.charge}
        />
        <UsageContent {...withYen(figures.current)} tab={tab} kind={USAGE_TYPE.CURRENT} />
      </ChangeGroup>
    </View>
  );
};

const withYen = (figure?: Partial<UsageFigure>) => ({ ...figure, charge: toYen(figure) });

/** The font scale above which the gauge and the figures don't fit beside each other. */
const LARGE_PRINT = 1.3;

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.lg,
    padding: padding.horizontal.lg,
  },
  stacked: { flexDirection: 'column' },
  figures: { flex: 1 },
  wide: { alignSelf: 'stretch' },
});
