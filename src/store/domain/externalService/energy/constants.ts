/** The words and the price of the energy analysis. */
const energyConstants = {
  /** Yen, wherever no bill says what something costs. */
  CHARGE_PER_KWH: 27,
  /** The whole home; the machines in it go by their tag. */
  TARGET: { MAIN: 'main' },
  USAGE_TYPE: { FORECAST: 'forecast', CURRENT: 'current', LAST: 'last' },
  VALUE_TYPE: {
    USAGE: 'usage',
    VOLTAGE: 'voltage',
    CURRENT: 'current',
    PERCENTAGE: 'percentage',
  },
  GOAL_TYPE: { USAGE: 'usage', CHARGE: 'charge' },
} as const;

export default energyConstants;
