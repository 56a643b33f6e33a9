import { useRoute } from '@react-navigation/native';
import type { StyleProp, ViewStyle } from 'react-native';

import type { IconKey } from '@/assets/icons';
import { getHeaderHandler } from '@/platform/navigation/headerHandlers';
import type { HeaderHandlers } from '@/platform/navigation/routes';
import { t, type TextKey } from '@/translations';

import { appbarIconStyle } from '../sizes';
import { useTheme } from '../theme';
import { Icon } from './Icon';
import { Touchable } from './Touchable';

interface Props {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  iconSize?: number;
  testID?: string;
}

/**
 * Creates a header button. Its handler is set by the screen below (`useHeaderHandler`), or passed
 * by the header as `onPress`.
 */
const createHeaderButton = (
  icon: IconKey,
  parameter: keyof HeaderHandlers,
  label: TextKey,
  defaultTestID?: string,
) => {
  const HeaderButton = ({ onPress, style = appbarIconStyle, iconSize: size, testID }: Props) => {
    const { colors } = useTheme();
    const route = useRoute();
    const press = () => (onPress ?? getHeaderHandler(route, parameter))?.();
    return (
      <Touchable
        style={style}
        onPress={press}
        testID={testID ?? defaultTestID}
        accessibilityLabel={t(label)}
      >
        <Icon name={icon} size={size} color={colors.primary} />
      </Touchable>
    );
  };
  HeaderButton.displayName = `HeaderButton(${parameter})`;
  return HeaderButton;
};

export const RefreshButton = createHeaderButton('reload', 'onRefresh', 'Refresh');
export const SettingButton = createHeaderButton('setting', 'onSetting', 'Setting');
export const HelpButton = createHeaderButton('question', 'onHelpPress', 'Help', 'help_button');
