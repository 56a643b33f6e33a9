import type { RouteDefinition, RouteTable, ScreenProps } from '@/platform/navigation/routes';
import { NotAvailable } from '@/screens/common/NotAvailable';
import { t, tName } from '@/translations';
import { HelpButton, RefreshButton, SettingButton } from '@/view/components/uiComponents';
import { hasParam, itemTitleOf, withHeader } from '@/view/components/route';

/** The one button that the opened view wants beside its title. */
const toRight = (props: ScreenProps, name: string) => {
  if (hasParam(props, 'onRefresh')) return <RefreshButton testID={`${name}_refresh_button`} />;
  if (hasParam(props, 'onSetting')) return <SettingButton testID={`${name}_setting_button`} />;
  return hasParam(props, 'onHelpPress') && <HelpButton testID={`${name}_help_button`} />;
};

const toDetail = (component: RouteDefinition['component'], name: string) =>
  withHeader(component, (props) => ({
    title: tName(itemTitleOf(props)),
    right: toRight(props, name),
  }));

/** What opens from the cards of linked services. */
export const externalServiceRoutes: RouteTable = {
  Enertalk_Detail: toDetail(NotAvailable, 'enertalk'),
  Enertalk_Goal: withHeader(NotAvailable, () => ({ title: t('Goal setting') })),
  Enertalk_GoalSetting: withHeader(NotAvailable, () => ({ title: t('Goal setting') })),
  Enertalk_ComparisonDetail: withHeader(NotAvailable, () => ({ title: t('Detail') })),
  Noritz_Detail: toDetail(NotAvailable, 'Noritz'),
  Purpose_Detail: toDetail(NotAvailable, 'Purpose'),
  SonyMFL_Detail: toDetail(NotAvailable, 'SonyMFL'),
};
