import { palette, withAlpha } from './palette';
import { fonts, hp, windowSize, wp } from './sizes';

/** The named colours of `energyTheme`. */
export const common = {
  white: '#FFFFFF',
  snow: '#FCFCFC',
  charcoal: '#333333',
  lightYellow: '#FFF4B3',
  yellow: '#FFEA00',
  deepYellow: '#FFD900',
  orange: '#FABD00',
  middleOrange: '#FAA100',
  deepOrange: '#F2A100',
  green: '#A4FF4C',
  paypay: '#FF0033',
  deepGreen: '#35B240',
  blue: '#80B7FF',
  deepBlue: '#3F77CF',
  red: '#FF4150',
  lightGrey: '#EFEFEF',
  lightGrey2: '#DEDEDE',
  lightGrey3: '#CCCCCC',
  grey: '#B3B3B3',
  deepGrey: '#999999',
  brown: '#664300',
  sky: '#00B9F5',
} as const;

/** A theme for energy screens, which no screen uses yet. */
export const energyTheme = {
  dark: false,
  roundness: 4,
  fonts,
  colors: {
    backdrop: withAlpha(common.charcoal, 0.5),
    primary: palette.base,
    primaryLight: '#F1F4F9',
    primaryVariant: palette.base,
    secondary: common.red,
    background: common.white,
    surface: common.white,
    form: common.white,
    box: common.lightGrey2,
    splash: common.snow,
    challenge: common.lightGrey,
    darkText: common.charcoal,
    lightText: common.white,
    placeholder: common.grey,
    timestamp: common.brown,
    onPrimary: common.charcoal,
    onBackground: common.charcoal,
    onSplash: common.charcoal,
    onSurface: common.charcoal,
    onBox: common.charcoal,
    onForm: common.charcoal,
    onSecondary: common.white,
    caption: common.deepGrey,
    link: common.sky,
    icon: {
      iconDark: common.charcoal,
      iconLight: common.white,
      iconPrimary: common.orange,
      iconGrey: common.lightGrey3,
      iconBrown: common.brown,
      iconLightYellow: common.lightYellow,
    },
    status1: { economy: common.deepGreen, average: common.deepOrange, waste: common.red },
    status2: { economy: common.deepGreen, average: common.deepYellow, waste: common.red },
    border: { formBorder: common.deepGrey, choosing: common.deepOrange, border: common.grey },
    gradients: {
      status: {
        economy: { start: common.deepGreen, end: common.green },
        average: { start: common.middleOrange, end: common.yellow },
        waste: { start: common.red, end: common.orange },
      },
    },
    graph: {
      horizontalAxis: common.charcoal,
      horizontalLine: common.lightGrey3,
      horizontalThickLine: common.lightGrey,
      bar1: palette.base,
      bar2: palette.base,
      bar3: common.lightGrey,
      brokenLine: palette.base,
      graphLine: common.charcoal,
    },
  },
} as const;

interface Percentages {
  [name: string]: number | Percentages;
}

/** Converts a table of percentages to lengths. */
const toLengths = <Table extends Percentages>(scale: typeof hp, table: Table): Table =>
  Object.fromEntries(
    Object.entries(table).map(([name, value]) => [
      name,
      typeof value === 'number' ? scale(value) : toLengths(scale, value),
    ]),
  ) as Table;

const toSteps = (unit: number) => ({
  XXS: unit / 8,
  XS: unit / 4,
  SM: unit / 2,
  MD: unit,
  LG: 2 * unit,
  XL: 3 * unit,
});

const steps = { HORIZONTAL: toSteps(wp(2.13)), VERTICAL: toSteps(hp(1.07)) };
const MARGIN = { NONE: 0, ...steps };
const PADDING = {
  NONE: 0,
  HORIZONTAL: steps.HORIZONTAL,
  VERTICAL: { ...steps.VERTICAL, GRAPH_TOP: toLengths(hp, { SM: 4.01, MD: 8.02 }) },
  AUTH: { HEADER: { TOP: hp(16.58) } },
};

const elevation = hp(1.07);
const ELEVATION = { NONE: 0, XS: elevation / 3, SM: elevation / 2, MD: elevation };

const HEIGHT = {
  ...toLengths(hp, {
    NONE: 0,
    AUTH: {
      LOGO: 5.75,
      HEADER: 2.67,
      INDICATOR: 0.13,
      ERROR_ROW: 4.81,
      FORM_FIELD: { DEFAULT: 6.42, BOTTOM: 1.6 },
      CODE_INPUT: 9.63,
      ADDRESS: 2.67,
    },
    SAVING: {
      PROGRESS: 1.07,
      REWARD_ICON: 4.28,
      DATE_SELECTOR: { SELECTOR: 6.42, ARROW_ICON: 3.21 },
      MISSON: { DEFAULT: 13.37, RECRUITING: 17.38 },
      RESULT: 18.18,
      REWARD_PROGRESS: 13.24,
      GRAPH: { RESULT: { DOT: 0.8 } },
    },
    MESSAGE: { SENDER_AVATAR: 5.75, RATING_TITLE: 4.28 },
    SETTING: { FAQ: { CIRCLE: 4.41 } },
    GIFT: { CARD: 18.72, CUT_DOT: 0.8, LOGO: 2.81, GIFT_BOX: 27.67 },
    APP_BAR: { DEFAULT: 7.35, LOGO: 2.94 },
    TAB_BAR: 13.37,
    BUTTON: {
      DEFAULT: 4.01,
      DIALOG: 4.55,
      MESSAGE: 6.42,
      CONTENT: 6.42,
      CUSTOMER_SUPPORT: 4.95,
      AUTH: 6.42,
      TAB_BAR: 10.7,
      BOTTOM_BUTTON: 6.42,
    },
    TITLE: { DATE: { DEFAULT: 4.81, DIALOG: 6.42 } },
    INPUT: { DEFAULT: 4.28 },
    PULL_DOWN: {
      DEFAULT: 4.28,
      PICKER: { IOS: 26.74, ANDROID: 21.39, INDICATOR: 6.42, BORDER: 0.13 },
    },
    SELECT_TAB: { DEFAULT: 4.01 },
    READER_FRAME: 37.57,
    SHADOW_OFFSET: 0.27,
    CARD: { REWARD: 16.04 },
  }),
  SERVICE: {
    ...toLengths(hp, {
      DETAIL: 39.57,
      GRAPH: {
        BILL: 21.39,
        PREDICTION: 21.39,
        SAVING: 21.39,
        X_AXIS: 3.21,
        LEGEND: { LINE: 0.13 },
        TOOLTIP: 3.21,
        SPACING: 2.14,
        DR: 18.72,
      },
      GOAL: { SETTING: { BOX: 12.03, BOX_FOR_INPUT: 12.83, INPUT: 3.21, RADIO: 1.6 } },
    }),
    CIRCLE: {
      ...toLengths(hp, {
        DEFAULT: 35.56,
        COMPARISON: { METER: { SIZE: 29.41, HEIGHT: 22.73 } },
        DOT: 1.2,
        TOGGLE: 9.36,
      }),
      CONTENT: hp(35.56) - 2 * hp(2.14),
      BILL: { ANIMATION_CIRCLE: hp(35.56) - hp(2.14) },
    },
  },
  DIALOG: { MAX_HEIGHT: windowSize.height - hp(24.06) },
};

const image = wp(100) - 2 * (steps.HORIZONTAL.LG + steps.HORIZONTAL.SM) - 2 * steps.HORIZONTAL.MD;
const WIDTH = {
  ...toLengths(wp, {
    AUTH: { CODE_INPUT: 12.8, ADDRESS: { PREFIX: 22.4 } },
    SERVICE: {
      GRAPH: {
        CHAR: 1.6,
        SEPARATOR: 0.8,
        LEGEND: { LINE: 4.27 },
        TOOLTIP: 16.53,
        TOOLTIP_CHAR: 2.67,
        SPACING: 3.73,
        BASELINE: { LABEL: 14.93 },
      },
      GOAL: { SETTING: { INPUT: 18.13, CURRENT: 37.87 } },
    },
    GIFT: { CARD: 82.93, LOGO: 22.13, GITF_BOX: 62.93 },
    INVITATION: { IMAGE_BOX: 90 },
    BUTTON: { DEFAULT: 25.6, CUSTOMER_SUPPORT: 24, ADDRESS_CHECK: 15.73 },
    SELECT_TAB: { DEFAULT: 26.4 },
    CARD: { REWARD: 62.13 },
  }),
  DEVICE: windowSize.width,
  READER_FRAME: windowSize.width,
  DIALOG: windowSize.width - 2 * wp(5.33),
  SAVING: {
    PROGRESS: windowSize.width - 2 * steps.HORIZONTAL.LG,
    MISSION: toLengths(wp, { STATUS: { ICON_SECTION: 26.67, LABEL: 16.53 }, AMOUNT_LABEL: 16 }),
  },
  MESSAGE: {
    IMAGE: image,
    SURVEY: { IMAGE: image - 2 * (steps.HORIZONTAL.MD + steps.HORIZONTAL.XS) },
  },
};

/** The sizes that belong to `energyTheme`. */
export const energySizes = {
  PADDING,
  MARGIN,
  ELEVATION,
  HEIGHT,
  WIDTH,
  BORDER: {
    WIDTH: toLengths(hp, {
      NONE: 0,
      SM: 0.07,
      MD: 0.13,
      LG: 0.27,
      TAB_BAR: 0.53,
      SITE_IMAGE: 0.53,
      GRAPH: { HORIZONTAL_LINE: 0.13, HORIZONTAL_AXIS: 0.27 },
      DR_TOOLTIP: 0.4,
    }),
    RADIUS: {
      ...toLengths(hp, {
        NONE: 0,
        SM: 0.8,
        MD: 1.34,
        LG: 2.67,
        SELECT_TAB: 2.01,
        TOOLTIP: 0.67,
        CARD: { DEFAULT: 5.35, REWARD: 2.41 },
        DIALOG: { DEFAULT: 1.87, BUTTON: 3.21 },
        SHADOW: 0.53,
        SAVING: { MISSON: 1.6 },
        SERVICE: { GOAL: { SETTING: { BOX: 1.6, INPUT: 0.27 } } },
      }),
      BUTTON: { CONTENT: HEIGHT.BUTTON.CONTENT / 2 },
    },
  },
  IMAGE_SIZE: toLengths(hp, {
    REPORT: 13.64,
    QR_EXAMPLE: 10.7,
    COMPARISON_EXAMPLE: 26.07,
    TIPS: { CARD: { IMAGE: 8.56 }, DETAIL: { IMAGE: 17.11 } },
  }),
  ICON_SIZE: toLengths(hp, {
    XS: 2.41,
    SM: 2.67,
    MD: 3.21,
    LG: 4.28,
    XL: 5.88,
    SITE_IMAGE: 8.82,
    METER_POINT: 3.61,
    AVATAR: 11.76,
    HELP: 2.94,
    MISSION_LABEL: 8.42,
    REWARD_CARD_LABEL: 9.49,
    COIN: 8.16,
    COINS: 10.16,
    SAVING: 10.16,
    SHIFT: 10.16,
    GIFT_CARD_COIN: 5.75,
    REWARD_CARD_COIN: 10.7,
    APP_ICON: 9.36,
    DIALOG_TYPE_ICON: 6.68,
    GOAL_INPUT: 2.14,
    TUTORIAL: { PAGE_DOT: 1.34 },
  }),
  ICON_CONTAINER_SIZE: toLengths(hp, { MD: 4.28, TAB_BAR: 8.82 }),
};
