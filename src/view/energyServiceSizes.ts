import { hd, hp, wd, windowSize, wp } from './responsive';

// The challenge programme has sizes of its own, in steps of 8 points. Paddings scale with the
// screen's height on both axes, margins with the size along their own axis.
const toSteps = (unit: number) => ({
  XXS: unit / 8,
  XS: unit / 4,
  SM: unit / 2,
  MD: unit,
  LG: 2 * unit,
  XL: 3 * unit,
  XXL: 4 * unit,
});

export const PADDING = {
  NONE: 0,
  HORIZONTAL: toSteps(hd(8)),
  VERTICAL: { ...toSteps(hd(8)), GRAPH_TOP: { SM: hd(30), MD: hd(60) } },
  INITIAL: { TOP: { DEFAULT: hd(114), IMPORTANT: hd(76), INTRO: hd(57) } },
} as const;

export const MARGIN = {
  NONE: 0,
  HORIZONTAL: toSteps(wd(8)),
  VERTICAL: toSteps(hd(8)),
} as const;

export const ICON_SIZE = {
  XL: hd(44),
  LG: hd(30),
  MD: hd(24),
  SM: hd(20),
  MISSION_LABEL: hd(63),
  REWARD_CARD_LABEL: hd(71),
  COIN: hd(61),
  COINS: hd(76),
  SHIFT: hd(83),
  REWARD_CARD_COIN: hd(64),
  TUTORIAL: { PAGE_DOT: hd(10) },
} as const;

export const ICON_CONTAINER_SIZE = { TAB_BAR: hd(66) } as const;

export const IMAGE_SIZE = {
  TIPS: { CARD: { IMAGE: hd(64) }, DETAIL: { IMAGE: hd(128) } },
} as const;

export const BORDER = {
  WIDTH: {
    NONE: 0,
    SM: hd(0.5),
    MD: hd(1),
    LG: hd(2),
    XL: hd(3),
    GRAPH: { HORIZONTAL_LINE: hd(1), HORIZONTAL_AXIS: hd(2) },
    DR_TOOLTIP: hd(0.4),
    TAB_BAR: hd(4),
    COMMON: { LOADING: { PROGRESS: hd(5) } },
  },
  RADIUS: {
    NONE: 0,
    SM: hd(6),
    MD: hd(8),
    LG: hd(12),
    XL: hd(16),
    MAX: hp(100),
    SAVING: { MISSON: hd(12) },
    SERVICE: { GRAPH: { TOOLTIP: hd(5) } },
    CARD: { DEFAULT: hd(40), REWARD: hd(18) },
    DIALOG: { CONTAINER: hd(14) },
    COMMON: { CHECKBOX: { CONTAINER: hd(4) } },
  },
} as const;

export const ELEVATION = { NONE: 0, XS: hd(1) } as const;

export const SHADOW = { RADIUS: { NONE: 0, XS: hd(1), SM: hd(2), MD: hd(4) } } as const;

export const WIDTH = {
  MAX: wp(100),
  SELECT_TAB: { DATA_GRAPH: wd(115) },
  SAVING: {
    PROGRESS: windowSize.width - 2 * PADDING.HORIZONTAL.LG,
    MISSION: { STATUS: { ICON_SECTION: wd(80), LABEL: wd(62) }, AMOUNT_LABEL: wd(60) },
  },
  CARD: { REWARD: wd(233) },
  COMMON: {
    BUTTON: { MIN_WIDTH: hd(160) },
    LOADING: { PROGRESS: { DIALOG: wd(196) } },
  },
  INITIAL: { CODE_INPUT: wd(48) },
  SERVICE: {
    GRAPH: {
      CHAR: wd(7.5),
      SEPARATOR: wd(3),
      TOOLTIP: wd(62),
      TOOLTIP_CHAR: wd(10),
      SPACING: wd(14),
      BASELINE: { LABEL: wd(56) },
    },
  },
  GIFT: {
    CARD: wd(360),
    ICON: wd(67),
    CUT_LINE: wd(5),
    LOGO: wd(107),
    LABEL: wd(75),
    BUTTON: wd(88),
    GITF_BOX: wd(236),
  },
  NOTICE: { IMAGE: wd(375) - 2 * (PADDING.HORIZONTAL.MD + PADDING.HORIZONTAL.SM) },
  CAMPAIGN: { POPUP_IMAGE: wd(338) },
} as const;

export const HEIGHT = {
  TAB_BAR: hd(96),
  APP_BAR: { LOGO: hd(24) },
  SELECT_TAB: { DEFAULT: hd(36) },
  PULL_DOWN: { DEFAULT: hd(32) },
  FORM_FIELD: { DEFAULT: hd(48), BOTTOM: hd(6) },
  BUTTON: { DEFAULT: hd(34), SM: hd(30), MD: hd(48), TAB_BAR: hd(80), DIALOG: hd(34) },
  TITLE: { DATE: { DIALOG: hd(48), DEFAULT: hd(36) } },
  DIALOG: { TYPE_ICON: hd(48), CONTENT: { MIN_HEIGHT: hd(122) } },
  HOME: { DETECTION: { LIST: { CARD: hd(80), MASCOT_MINI_IMAGE: hd(184) } } },
  MESSAGE: { SENDER_AVATAR: hd(39), RATING_TITLE: hd(32), TOAST: hd(74) },
  SETTING: { FAQ: { CIRCLE: hd(36) } },
  COMMON: {
    CHECKBOX: { CONTAINER: hd(22) },
    BUTTON: { DEFAULT: hd(60), SM: hd(44), HEADER: hd(25) },
    LIST: { ITEM: { MIN_HEIGHT: hd(56), CHECK: hd(24) } },
    TERMS: { CONTENT: hd(262) },
    LOADING: { PROGRESS: { DIALOG: hd(192), CIRCLE: hd(79) } },
  },
  NAVIGATION: {
    APP_BAR: { ICON: { DEFAULT: hd(21), MD: hd(30) } },
    HEADER: { CONTAINER: hd(56), BUTTON: hd(36) },
  },
  INITIAL: {
    PUSH_PERMISSON: { ALERT_IMAGE: hd(178) },
    PHONE_NUMBER_REGISTER: { SEPARATOR: hd(4) },
    ADDRESS_REGISTER: { INPUT: hd(54) },
    ADDRESS_CONFIRM: { ALERT_ICON: hd(40) },
    CODE_INPUT: hd(72),
  },
  SAVING: {
    PROGRESS: hd(8),
    REWARD_ICON: hd(26),
    DATE_SELECTOR: { SELECTOR: hd(42), ARROW_ICON: hd(24) },
    MISSON: { DEFAULT: hd(100), RECRUITING: hd(130) },
    RESULT: hd(102),
    REWARD_PROGRESS: hd(100),
    GRAPH: { RESULT: { DOT: hd(6) } },
  },
  SERVICE: {
    GRAPH: { X_AXIS: hd(24), TOOLTIP: hd(24), SPACING: hd(16), DR: hd(140) },
    CIRCLE: {
      DEFAULT: hd(265),
      CONTENT: hd(265) - 2 * hd(16),
      BILL: { ANIMATION_CIRCLE: hd(265) - hd(16) },
    },
  },
  CARD: { REWARD: hd(113) },
  GIFT: {
    CARD: hd(128),
    ICON: hd(67),
    CUT_LINE: hd(130),
    LOGO: hd(19),
    LABEL: hd(75),
    BUTTON: hd(93),
  },
  CONTENTS: { CARD: hd(123) },
  CAMPAIGN: { DIALOG: hd(358) },
  CAMPAIGN_RESULT: { DIALOG: hd(250) },
} as const;
