import { createElement } from 'react';

import type { DeviceRecord } from '@/api/device';
import { MODE } from '@/config/constants';
import type { FeatureRoutes, NoParams, ScreenProps } from '@/platform/navigation/routes';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import { tName } from '@/translations';
import { itemNameOf, itemTitleOf, textOf, titled, withHeader } from '@/view/components/route';
import { HelpButton, RefreshButton, ThemeView } from '@/view/components/uiComponents';

import { AddSetting } from './adding/AddSetting';
import { ServiceList } from './adding/ServiceList';
import { ServiceTutorial } from './adding/ServiceTutorial';
import { CongestionDetail } from './congestion/CongestionDetail';
import { CongestionSetting } from './congestion/CongestionSetting';
import { GasAlarmDetail } from './dayData/GasAlarmDetail';
import { toKey, toRuleScreens } from './rule/ruleScreens';
import { toTutorialTitle } from './rule/tutorialTitle';

/** A home card, or an entry of the list of services. */
interface ServiceItem {
  id?: string;
  ruleId?: string;
  templateId?: string;
  deviceId?: string;
  title?: string;
  name?: string;
  image?: number;
}

/** The parameters that the screens of a service pass on. */
export interface ServiceParams {
  type?: string;
  item?: ServiceItem;
  mode?: string;
  ruleId?: string;
  /** The hub and the sensor of a new service. */
  orvel?: Partial<DeviceRecord>;
  sensor?: { device?: { macAddress?: string; firmware?: string }; parentId?: string };
  model?: string;
  isInit?: boolean;
  isServiceFlow?: boolean;
  /** The step of a guide that began with a device. */
  step?: number;
  endStep?: number;
}

interface SettingParams extends ServiceParams {
  title?: string;
  hideHelpButton?: boolean;
}

interface ListParams extends ServiceParams {
  category?: { id: string };
}

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    AddSetting: NoParams;
    ServiceList: ListParams;
    ServiceTutorial: ServiceParams;
    ServiceSetting: SettingParams;
    DeviceStack_ServiceList: ListParams;
    DeviceStack_ServiceTutorial: ServiceParams;
    DeviceStack_ServiceSetting: SettingParams;
    Rule_Detail: ServiceParams;
    Orvel3_Detail: ServiceParams & { title?: string | null };
    GasAlarm_Detail: { type?: string; item?: { name?: string; deviceId?: string } };
  }
}

/** The types of services whose screens have no help button. */
export const HIDE_HELP_SERVICE_LIST = ['gasAlarm', 'advertisement'];

export const CATEGORIES = {
  rule: { title: 'ORVEL service registration' },
  remocon: { title: 'Home appliance remote controller setting' },
} as const;

const toHelp = (props: ScreenProps<ServiceParams>) =>
  !HIDE_HELP_SERVICE_LIST.includes(textOf(props, 'type')) && <HelpButton />;

/** Renders the screen for the service's template, or else the default one. */
const ofRule = (role: 'detail' | 'setting') => {
  const RuleRoute = (props: ScreenProps<ServiceParams>) => {
    const { type, item, mode = MODE.TYPE.REGISTER } = props.route.params ?? {};
    const templateKey = toKey(type, item, mode);
    const screens = toRuleScreens(templateKey);
    return createElement(screens[role](), { ...props, templateKey, Tutorial: screens.tutorial });
  };
  return RuleRoute;
};
const RuleDetailRoute = ofRule('detail');
const RuleSettingRoute = ofRule('setting');

const { RULE, ORVEL_3 } = DOMAIN_CONSTANT.SERVICE.TYPE;

const ServiceSetting = (props: ScreenProps<SettingParams>) => {
  const { type } = props.route.params ?? {};
  if (type === RULE) return <RuleSettingRoute {...props} />;
  return type === ORVEL_3 ? <CongestionSetting {...props} /> : <ThemeView />;
};

const serviceList = withHeader<ListParams>(
  () => ServiceList,
  ({ route }) => {
    const id = route.params?.category?.id as keyof typeof CATEGORIES;
    return { title: tName(CATEGORIES[id]?.title), right: <HelpButton /> };
  },
);

const serviceTutorial = withHeader<ServiceParams>(
  () => ServiceTutorial,
  (props) => ({
    title: toTutorialTitle(textOf(props, 'type'), props.route.params?.item),
  }),
);

const serviceSetting = withHeader<SettingParams>(
  () => ServiceSetting,
  (props) => ({
    title: tName(textOf(props, 'title') || itemTitleOf(props)),
    right: !props.route.params?.hideHelpButton && toHelp(props),
  }),
);

/** Each service has its own screen, which a notification about another one doesn't replace. */
const getId = ({ ruleId }: ServiceParams) => ruleId;

/** The screens of sensor services, and those that add them. */
export const serviceRoutes: FeatureRoutes = {
  ServiceStack: {
    AddSetting: titled(() => AddSetting, 'Add service'),
    ServiceList: serviceList,
    ServiceTutorial: serviceTutorial,
    ServiceSetting: { ...serviceSetting, getId },
    Rule_Detail: {
      ...withHeader(
        () => RuleDetailRoute,
        (props) => ({ title: tName(itemTitleOf(props)), right: toHelp(props) }),
      ),
      getId,
    },
    Orvel3_Detail: withHeader(
      () => CongestionDetail,
      (props) => ({
        title: textOf(props, 'title') || itemNameOf(props),
        right: toHelp(props),
      }),
    ),
    GasAlarm_Detail: withHeader(
      () => GasAlarmDetail,
      (props) => ({
        title: itemNameOf(props),
        right: props.route.params?.onRefresh && <RefreshButton testID="GasAlarm_refresh_button" />,
      }),
    ),
  },
  // The same screens after a device's registration, to which the back button returns.
  DeviceStack: {
    DeviceStack_ServiceList: serviceList,
    DeviceStack_ServiceTutorial: serviceTutorial,
    DeviceStack_ServiceSetting: serviceSetting,
  },
};
