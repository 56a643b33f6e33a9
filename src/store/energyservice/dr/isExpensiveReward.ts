/** Whether a number of points is a lot. Cards go by what the demand says of itself. */
export const isExpensiveReward = (points: number) => points >= 100;
