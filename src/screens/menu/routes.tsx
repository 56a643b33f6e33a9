import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { withBackToTabs, type FromMenu } from '@/screens/common/settingRoute';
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

/** The pages of the menu: settings, notices, help and terms. */
export const menuRoutes: FeatureRoutes = {
  SettingStack: {
    PushSetting: withBackToTabs(() => PushSetting, 'Push Setting'),
    ShareSiteSetting: withBackToTabs(() => ShareSiteSetting, 'Watch setting', true),
    Notice: withBackToTabs(() => WebView, 'Notice'),
    FAQ: withBackToTabs(() => Faq, 'FAQ'),
    PrivacyTerms: withBackToTabs(() => PrivacyTerms, 'Privacy Terms'),
    UserInfo: withHeader(
      () => UserInfo,
      (props) => ({ title: textOf(props, 'title') }),
    ),
    ContactUs: withBackToTabs(() => ContactUs, 'Contact Us'),
  },
};
