import energyConstants from '@/store/domain/externalService/energy/constants';
import type { Period } from '@/store/domain/externalService/energy/periods';
import {
  toYen,
  type UsageFigure,
  type UsageSummary,
} from '@/store/domain/externalService/energy/summary';
import { parseBillForJP, parseTypeValue } from '@/store/domain/externalService/energy/texts';
import type { GoalSetting, UsageGoal } from '@/store/domain/externalService/enertalk/selectors';
import { dateTime, t } from '@/translations';

const { GOAL_TYPE, VALUE_TYPE } = energyConstants;

interface GoalOptions {
  targetId: string;
  goalSetting?: GoalSetting | null;
  monthSummary?: Partial<UsageSummary>;
}

type GoalRate = string | number | null;

const toValue = ({ type }: UsageGoal, figure?: Partial<UsageFigure>) =>
  type === GOAL_TYPE.CHARGE ? toYen(figure) : (figure?.usage ?? NaN);

/** Whether the month will end above its goal, or null without a goal. */
export const isOverForecast = ({
  targetId,
  goalSetting,
  monthSummary,
}: GoalOptions): boolean | null => {
  const goal = goalSetting?.[targetId];
  return goal && monthSummary ? toValue(goal, monthSummary.forecast) > goal.goal : null;
};

/** How much of the goal is left, in whole percent. Null while this month's figure is unknown. */
export const toGoalRate = ({ targetId, goalSetting, monthSummary }: GoalOptions): GoalRate => {
  const goal = goalSetting?.[targetId];
  if (!goal) return 0;
  const used = toValue(goal, monthSummary?.current);
  if (Number.isNaN(used)) return null;
  const rate = ((goal.goal - used) / goal.goal) * 100;
  const left = Math.min(100, Math.max(0, rate));
  // 0 means that the goal is missed, so a rest of less than 1 % is rounded up.
  const value = left > 0 && left < 1 ? 1 : left;
  return parseTypeValue({ type: VALUE_TYPE.PERCENTAGE, value });
};

export const isExceededGoal = (rate: GoalRate): boolean => rate !== null && Number(rate) === 0;

export const toTargetLabel = (goal: UsageGoal | undefined, rate: GoalRate): string => {
  if (!goal) return t('Set goals');
  if (rate === null) return t('Aggregating');
  return isExceededGoal(rate)
    ? t('Exceeded target of this month')
    : t('Remaining this month', { rate });
};

export const toUnitValue = (
  type: UsageGoal['type'],
  figure: Partial<UsageFigure> = {},
): string | null =>
  type === GOAL_TYPE.CHARGE
    ? parseBillForJP(toYen(figure), { showUnit: true })
    : parseTypeValue({ type, value: figure.usage, isAmount: true, showUnit: true });

/** Returns the periods to compare a goal with: the last three, and this one a year ago. */
export const toGoalRefDateInfo = (period: Period) => {
  const start = dateTime().startOf(period);
  const timeType = 'past' as const;
  return {
    avg3months: {
      start: start.subtract(3, period).valueOf(),
      end: start.valueOf(),
      period,
      timeType,
    },
    lastYear: {
      start: start.subtract(1, 'year').valueOf(),
      end: start.add(1, period).subtract(1, 'year').valueOf(),
      timeType,
    },
  };
};

interface CardColorOptions<Color> extends GoalOptions {
  visible: boolean;
  colors: { good: Color; bad: Color };
}

/** Returns the colour for a goal that will be kept or missed, or null if that is unknown. */
export const toCardColor = <Color extends string>({
  visible,
  colors,
  ...options
}: CardColorOptions<Color>): Color | null => {
  const isOver = isOverForecast(options);
  if (!visible || isOver === null) return null;
  return isOver ? colors.bad : colors.good;
};
