export const DR_DISPLAY_CONSTANT = {
  /** The direction when the month changes. */
  NAVIGATOR_TYPE: { PREV: 'prev', NEXT: 'next' },
  TYPE: { NEGA_WATT: 'negaWatt', POSI_WATT: 'posiWatt' },
  DISPLAY: {
    STATUS: {
      /** The member may join. */
      RECRUITING: 'recruiting',
      /** Joined; the challenge hasn't ended yet. */
      PARTICIPATED: 'participated',
      /** Joined; the result isn't known yet. */
      AGGREGATING: 'aggregating',
      SUCCESS: 'success',
      FAILURE: 'failure',
      /** Joined, but the result couldn't be determined. */
      FAILURE_AGGREGATE: 'failure_aggregate',
      /** Not joined, and it is too late to join. */
      FINISHED: 'finished',
    },
  },
  SUBSIDY_KIND: {
    NONE: null,
    POWER_SHORTAGE_WARNING_BY_RETAILER: '10',
    POWER_SHORTAGE_WARNING_BY_GOV: '11',
  },
  POINT: {
    TYPE: { MAX: 'max', PER_UNIT: 'perUnit' },
    INITIAL_POINT: { DEFAULT: 0 },
    NEED_POINT: { DEFAULT: 100 },
  },
  /** Kilograms per kilowatt-hour. */
  AMOUNT_OF_REDUCTION: { saveCO2: 0.503 },
} as const;
