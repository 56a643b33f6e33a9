import energyConstants from '@/store/domain/externalService/energy/constants';
import { toUsageOfkWh, toUsageOfmWh } from '@/store/domain/externalService/energy/summary';
import type { GoalSetting, UsageGoal } from '@/store/domain/externalService/enertalk/selectors';
import { isNumber } from '@/view/components/form/formData';

const { CHARGE, USAGE } = energyConstants.GOAL_TYPE;

export const GOAL_SETTING_CONSTANTS = {
  /** The first type is the default for a new goal. */
  GOAL_TYPES: [
    { id: CHARGE, label: 'Monetary unit' },
    { id: USAGE, label: 'Kilowatt hour unit' },
  ],
  /** The field's value before there is a goal. */
  NOT_SET_VALUE: '0',
} as const;

/** What is typed: a number, and whether it means yen or kilowatt-hours. */
export interface GoalForm {
  goal: string;
  type: UsageGoal['type'];
}

export const toDisplayGoal = (type: UsageGoal['type'] | undefined, goal = 0): number =>
  type === USAGE ? toUsageOfkWh(goal) : goal;

export const toGoalForm = (stored: UsageGoal | undefined): GoalForm => ({
  goal: String(toDisplayGoal(stored?.type, stored?.goal) || GOAL_SETTING_CONSTANTS.NOT_SET_VALUE),
  type: stored?.type ?? GOAL_SETTING_CONSTANTS.GOAL_TYPES[0].id,
});

/** Returns the goal as it is stored: in milliwatt-hours or whole yen. */
const toGoalValue = ({ type, goal }: GoalForm): number => {
  const value = isNumber(goal) ? Number(goal) : NaN;
  return type === USAGE ? toUsageOfmWh(value) : Math.floor(value);
};

/** Whether the form has a valid goal. A goal of 0 would be missed at once. */
export const isGoal = (form: GoalForm): boolean => toGoalValue(form) > 0;

/** The home's goals with a new one for one target. */
export const toGoalSetting = ({
  targetId,
  goalSetting,
  ...form
}: GoalForm & { targetId: string; goalSetting?: GoalSetting }): GoalSetting => ({
  ...goalSetting,
  [targetId]: { goal: toGoalValue(form), type: form.type },
});
