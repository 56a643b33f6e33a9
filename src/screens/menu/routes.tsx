import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { toTabsRoute, type FromMenu } from '@/screens/common/settingRoute';
import { textOf, withHeader } from '@/view/components/route';
import { WebView } from '@/view/components/uiComponents';
import type { WebViewRouteParams } from '@/view/components/WebView';

import { ContactUs } from './help/ContactUs';
import { Faq } from './help/Faq';
import { PrivacyTerms } from './PrivacyTerms';
import { PushSetting } from './PushSetting';
import { ShareSiteSetting } from './sharing/ShareSiteSetting';
import { UserInfo } from './userInfo/UserInfo';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    PushSetting: NoParams;
    ShareSiteSetting: NoParams;
    Notice: WebViewRouteParams;
    FAQ: NoParams;
    PrivacyTerms: FromMenu;
    UserInfo: { title: string; type: 'changeId' | 'changePassword' };
    ContactUs: NoParams;
  }
}

/** The settings of the member and of the home, opened from the menu. */
export const menuRoutes: FeatureRoutes = {
  SettingStack: {
    PushSetting: toTabsRoute(() => PushSetting, 'Push Setting'),
    ShareSiteSetting: toTabsRoute(() => ShareSiteSetting, 'Watch setting', true),
    Notice: toTabsRoute(() => WebView, 'Notice'),
    FAQ: toTabsRoute(() => Faq, 'FAQ'),
    PrivacyTerms: toTabsRoute(() => PrivacyTerms, 'Privacy Terms'),
    UserInfo: withHeader(
      () => UserInfo,
      (props) => ({ title: textOf(props, 'title') }),
    ),
    ContactUs: toTabsRoute(() => ContactUs, 'Contact Us'),
  },
};
