import energyConstants from '@/store/domain/externalService/energy/constants';

const { USAGE, VOLTAGE, CURRENT } = energyConstants.VALUE_TYPE;

/** Constants that the widgets of the energy analysis share. */
export const USAGE_WIDGET_CONSTANTS = {
  /** The type of each value in the meter's live samples. */
  VALUE_TYPES: {
    activePower: { valueType: USAGE },
    voltage: { valueType: VOLTAGE },
    current: { valueType: CURRENT },
  },
  CURRENCY_SYMBOL: { PLUS: '+', MINUS: '-' },
  CHEVRON_TYPE: { UP: 'up', DOWN: 'down' },
  TAB: { TODAY: 'today', THIS_MONTH: 'thisMonth', REALTIME: 'realtime' },
} as const;

export type UsageTab = (typeof USAGE_WIDGET_CONSTANTS.TAB)[keyof typeof USAGE_WIDGET_CONSTANTS.TAB];
