const energyConstants = {
  /** Yen, for estimates where there is no bill. */
  CHARGE_PER_KWH: 27,
  /** The id of the whole home. Machines are identified by their tag. */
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
