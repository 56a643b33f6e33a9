import type { RouteDefinition, ScreenProps } from '@/platform/navigation/routes';
import { tName } from '@/translations';
import { itemTitleOf, withHeader } from '@/view/components/route';
import { HelpButton, RefreshButton, SettingButton } from '@/view/components/uiComponents';

/** The home card that led to a linked service. */
export interface FromServiceCard {
  type?: string;
  item?: { title?: string; name?: string };
}

/** The one button that the opened view wants beside its title. */
const toRight = ({ route }: ScreenProps<FromServiceCard>, name: string) => {
  const { onRefresh, onSetting, onHelpPress } = route.params ?? {};
  if (onRefresh) return <RefreshButton testID={`${name}_refresh_button`} />;
  if (onSetting) return <SettingButton testID={`${name}_setting_button`} />;
  return onHelpPress && <HelpButton testID={`${name}_help_button`} />;
};

/** A linked service's screen, which may show several views with buttons of their own. */
export const toServiceDetail = <Params extends FromServiceCard>(
  getComponent: RouteDefinition<Params>['getComponent'],
  name: string,
) =>
  withHeader<Params>(getComponent, (props) => ({
    title: tName(itemTitleOf(props)),
    right: toRight(props, name),
  }));
