/** Whether a number of points is high. Cards use the demand's `displayMode` instead. */
export const isExpensiveReward = (points: number) => points >= 100;
