/** The codes of this maker's heaters. */
export const PURPOSE_CONSTANTS = {
  KIND: { BATH: 'bath', FLOOR_HEATING: 'floorHeating' },
  /** Used in the reported state of the heater and the bath. */
  STATE: {
    COMMON: { OFF: '00', ON: '01' },
    BATH_AUTO: { OFF: '00', HOT_WATER: '01', KEEPING: '02', RE_HEATING: '09' },
  },
  /** Used in the reported state of the floors. */
  FLAG: { COMMON: { OFF: '0', ON: '1' }, PRESENCE: { YES: '1', NO: '0' } },
  FUNCTION_ID: {
    OPERATION_SWITCH: '01',
    AUTO_POURING: '02',
    RE_HEATING: '03',
    FLOOR_AIR_01: '10',
    FLOOR_AIR_02: '20',
    FLOOR_AIR_03: '30',
    FLOOR_AIR_04: '40',
    FLOOR_AIR_05: '50',
    FLOOR_AIR_06: '60',
    FLOOR_AIR_ALL: '70',
  },
  /** Used in commands. */
  OPERATION: { OFF: '0', ON: '1' },
  BATH: { MAX_AMOUNT: 11 },
  FLOOR_AIR: { MAX_COUNT: 6, MAX_TEMP_LEVEL: 9 },
} as const;
