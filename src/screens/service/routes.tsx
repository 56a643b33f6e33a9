import { DrawerActions } from '@react-navigation/native';
import { useSelector } from 'react-redux';

import { DEVICE_NAME, MODE } from '@/config/constants';
import type { RouteTable, ScreenProps } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { ContentDetail } from '@/screens/content/ContentDetail';
import { externalServiceRoutes } from '@/screens/externalService/routes';
import { core } from '@/store/core';
import { t, tName } from '@/translations';
import { HelpButton, RefreshButton } from '@/view/components/HeaderButton';
import { TabHeader } from '@/view/components/headers';
import { hasParam, itemTitleOf, textOf, withHeader } from '@/view/components/route';
import { WebView } from '@/view/components/WebView';

import { GasAlarmDetail } from './dayData/GasAlarmDetail';
import type { RuleDetailProps } from './rule/RuleDetail';
import { toTutorialTitle } from './rule/tutorialTitle';
import { toKey, toRuleScreens } from './rules/ruleScreens';
import { Service } from './Service';

/** The kinds of services whose screens have no help. */
export const HIDE_HELP_SERVICE_LIST = ['gasAlarm', 'advertisement'];

export const CATEGORIES = {
  rule: { title: 'ORVEL service registration' },
  remocon: { title: 'Home appliance remote controller setting' },
} as const;

const toHelp = (props: ScreenProps) =>
  !HIDE_HELP_SERVICE_LIST.includes(textOf(props, 'type')) && <HelpButton />;

const toRefresh = (props: ScreenProps, testID: string) =>
  hasParam(props, 'onRefresh') && <RefreshButton testID={testID} />;

/** A home that somebody shares stands under its own name. */
const HomeHeader = ({ navigation }: ScreenProps) => {
  const { sharedSiteType, name = '' } = useSelector(core.selectors.site.getSelectedSite);
  return (
    <TabHeader
      title={sharedSiteType === 'owner' ? t('Home') : name}
      onMenuPress={() => navigation.dispatch(DrawerActions.openDrawer())}
      renderRight={<RefreshButton testID="service_refresh_button" />}
    />
  );
};

const paramOf = ({ route }: ScreenProps, name: string) =>
  (route.params as Record<string, Record<string, unknown> | undefined> | undefined)?.[name];

/** Each kind of sensor service has a screen of its own, or the common one. */
const RuleDetailRoute = (props: Pick<RuleDetailProps, keyof ScreenProps>) => {
  const { type, item, mode = MODE.TYPE.REGISTER } = props.route.params ?? {};
  const templateKey = toKey(type, item, mode);
  const { detail: Detail, tutorial } = toRuleScreens(templateKey);
  return <Detail {...props} templateKey={templateKey} Tutorial={tutorial} />;
};

/** The home tab, and what opens from its cards. */
export const serviceStackRoutes: RouteTable = {
  Service: {
    getComponent: () => Service,
    options: (props) => ({ header: () => <HomeHeader {...props} /> }),
  },
  AddSetting: withHeader(getNotAvailable, () => ({ title: t('Add service') })),
  ServiceList: withHeader(getNotAvailable, (props) => {
    const id = paramOf(props, 'category')?.id as keyof typeof CATEGORIES;
    return { title: tName(CATEGORIES[id]?.title), right: <HelpButton /> };
  }),
  ServiceTutorial: withHeader(getNotAvailable, (props) => ({
    title: toTutorialTitle(textOf(props, 'type'), paramOf(props, 'item')),
  })),
  ServiceSetting: withHeader(getNotAvailable, (props) => ({
    title: tName(textOf(props, 'title') || itemTitleOf(props)),
    right: !hasParam(props, 'hideHelpButton') && toHelp(props),
  })),
  ServiceStack_ExternalSignIn: withHeader(getNotAvailable, (props) => ({
    title:
      textOf(props, 'title') ||
      t('External service sign in', { serviceName: textOf(props, 'serviceName') }),
  })),
  ServiceStack_AddDevice: withHeader(getNotAvailable, (props) => {
    const model = textOf(props, 'model') as keyof typeof DEVICE_NAME;
    return {
      title: hasParam(props, 'switchingEnv')
        ? t('Development (switching environment)')
        : t('Registration Device', { device: tName(DEVICE_NAME[model]) }),
    };
  }),
  ServiceStack_RemoconSetting: withHeader(getNotAvailable, (props) => {
    const remocon = tName(paramOf(props, 'remocon')?.title as string | undefined);
    return { title: `${t('Home appliance remote controller setting')}(${remocon})` };
  }),
  SensorFinder: withHeader(getNotAvailable, () => ({ title: t('Device status check') })),
  WebView: withHeader(
    () => WebView,
    (props) => ({ title: textOf(props, 'title') }),
  ),
  ServiceStack_MimamoriSetting: withHeader(getNotAvailable, () => ({
    title: t('Watching support with electricity'),
    right: <HelpButton />,
  })),

  Rule_Detail: withHeader(
    () => RuleDetailRoute,
    (props) => ({
      title: tName(itemTitleOf(props)),
      right: toHelp(props),
    }),
  ),
  Orvel3_Detail: withHeader(getNotAvailable, (props) => ({
    title: textOf(props, 'title') || itemTitleOf(props),
    right: toHelp(props),
  })),
  GasAlarm_Detail: withHeader(
    () => GasAlarmDetail,
    (props) => ({
      title: itemTitleOf(props),
      right: toRefresh(props, 'GasAlarm_refresh_button'),
    }),
  ),
  Advertisement_Detail: withHeader(
    () => ContentDetail,
    (props) => ({
      title: tName(itemTitleOf(props)),
      right: toRefresh(props, 'Advertisement_refresh_button'),
    }),
  ),
  Point_Detail: withHeader(getNotAvailable, () => ({
    title: t('Details of points earned'),
    right: <HelpButton />,
  })),

  ...externalServiceRoutes,
  Campaign_Detail: withHeader(getNotAvailable, (props) => ({ title: textOf(props, 'header') })),
};
