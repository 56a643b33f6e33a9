import type { RouteDefinition, RouteTable, ScreenProps } from '@/platform/navigation/routes';
import { getNotAvailable } from '@/screens/common/notAvailableRoute';
import { t, tName } from '@/translations';
import { HelpButton, RefreshButton, SettingButton } from '@/view/components/uiComponents';
import { hasParam, itemTitleOf, withHeader } from '@/view/components/route';

/** The one button that the opened view wants beside its title. */
const toRight = (props: ScreenProps, name: string) => {
  if (hasParam(props, 'onRefresh')) return <RefreshButton testID={`${name}_refresh_button`} />;
  if (hasParam(props, 'onSetting')) return <SettingButton testID={`${name}_setting_button`} />;
  return hasParam(props, 'onHelpPress') && <HelpButton testID={`${name}_help_button`} />;
};

const toDetail = (getComponent: RouteDefinition['getComponent'], name: string) =>
  withHeader(getComponent, (props) => ({
    title: tName(itemTitleOf(props)),
    right: toRight(props, name),
  }));

/** What opens from the cards of linked services. */
export const externalServiceRoutes: RouteTable = {
  Enertalk_Detail: toDetail(getNotAvailable, 'enertalk'),
  Enertalk_Goal: withHeader(getNotAvailable, () => ({ title: t('Goal setting') })),
  Enertalk_GoalSetting: withHeader(getNotAvailable, () => ({ title: t('Goal setting') })),
  Enertalk_ComparisonDetail: withHeader(getNotAvailable, () => ({ title: t('Detail') })),
  Noritz_Detail: toDetail(getNotAvailable, 'Noritz'),
  Purpose_Detail: toDetail(getNotAvailable, 'Purpose'),
  SonyMFL_Detail: toDetail(getNotAvailable, 'SonyMFL'),
};
