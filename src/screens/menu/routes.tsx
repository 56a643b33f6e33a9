import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { toTabsRoute, type FromMenu } from '@/screens/common/settingRoute';
import { tName } from '@/translations';
import { HelpButton } from '@/view/components/HeaderButton';
import { textOf, titled, withHeader } from '@/view/components/route';
import { WebView, type WebViewRouteParams } from '@/view/components/WebView';

import { ContactUs } from './help/ContactUs';
import { Faq } from './help/Faq';
import { PrivacyTerms } from './PrivacyTerms';
import { UserInfo } from './userInfo/UserInfo';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    UserSetting: FromMenu & {
      /** False hides the header's arrow. */
      visibleBackPress?: boolean;
      /** Set by the screen: asks before changes are lost. */
      onBackPress?: () => void;
    };
    UserSettingFacilities: {
      nickname?: string;
      siteImage?: object;
      birthYear?: number;
      birthMonth?: number;
      gender?: string;
      occupation?: string;
      address?: object;
      housingForm?: string;
      householdType?: string;
    };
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
    UserSetting: withHeader(getNotAvailable, (props) => ({
      title: tName(textOf(props, 'label')),
      backPress: props.route.params?.onBackPress,
      visibleBackPress: props.route.params?.visibleBackPress !== false,
      right: <HelpButton />,
    })),
    UserSettingFacilities: titled(getNotAvailable, 'Profile Setting'),
    PushSetting: toTabsRoute(getNotAvailable, 'Push Setting'),
    ShareSiteSetting: toTabsRoute(getNotAvailable, 'Watch setting', true),
    Notice: toTabsRoute(() => WebView, 'Notice'),
    FAQ: toTabsRoute(() => Faq, 'FAQ'),
    PrivacyTerms: toTabsRoute(() => PrivacyTerms, 'Privacy Terms'),
    UserInfo: withHeader(
      () => UserInfo,
      (props) => ({ title: textOf(props, 'title') }),
    ),
    ContactUs: titled(() => ContactUs, 'Contact Us'),
  },
};
