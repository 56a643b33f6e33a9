import type { Settings } from '@/config/settings';
import type { TextKey } from '@/translations';

import { CONTENT } from '../../contentAction';

const { BROWSER, WEB_VIEW } = CONTENT.WEB.TARGET;

/** A page of the utility: on the member site (`screenKey`), or with a fixed address (`page`). */
export interface WeblinkEntry {
  target: typeof BROWSER | typeof WEB_VIEW;
  /** The title above a page that opens in the app. */
  title?: TextKey;
  screenKey?: string;
  page?: keyof Settings['webLinks'];
}

export const WEBLINK_ID_MAP = {
  HOME_MONEY_SCREEN: { target: WEB_VIEW, title: 'claim_money_detail', screenKey: 'LX_KENSHIN' },
  HOME_APPROXIMATE_SCREEN: {
    target: WEB_VIEW,
    title: 'approximate_claim_money_detail',
    screenKey: 'LX_KENSHIN',
  },
  HOME_POINT_DETAIL_SCREEN: { target: BROWSER, screenKey: 'PX_TOP' },
  HOME_MEMBER_SITE_SCREEN: { target: BROWSER, screenKey: 'LX_TOP' },
  MENU_PAST_BILL_SCREEN: { target: BROWSER, screenKey: 'LX_RYOKIN' },
  MENU_USAGE_HISTORY_SCREEN: { target: BROWSER, screenKey: 'PX_HISTORY' },
  MENU_FAQ_SCREEN: { target: BROWSER, page: 'faq' },
  MENU_WISHING_TO_WITHDRAW_SCREEN: { target: WEB_VIEW, screenKey: 'LX_USER' },
  // Partners' offers contain these keys in `externalOption`.
  PX_EXCHANGE_A: { target: BROWSER, screenKey: 'PX_EXCHANGE_A' },
  PX_EXCHANGE_B: { target: BROWSER, screenKey: 'PX_EXCHANGE_B' },
  PX_EXCHANGE_C: { target: BROWSER, screenKey: 'PX_EXCHANGE_C' },
  PX_EXCHANGE_D: { target: BROWSER, screenKey: 'PX_EXCHANGE_D' },
  POINT_EXCHANGE_GIFT_SCREEN: { target: BROWSER, screenKey: 'PX_EXCHANGE' },
  MIMAMORI_DETAIL_SCREEN: { target: WEB_VIEW, title: 'Service Detail', page: 'mimamoriDetail' },
  MIMAMORI_FAQ_SCREEN: { target: BROWSER, page: 'mimamoriFaq' },
  MIMAMORI_TERMS_OF_USE_SCREEN: { target: BROWSER, page: 'mimamoriTerms' },
} satisfies Record<string, WeblinkEntry>;

export type WeblinkId = keyof typeof WEBLINK_ID_MAP;
