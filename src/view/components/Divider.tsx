import { View, type ViewProps } from 'react-native';

import { borderWidth } from '../sizes';
import { useTheme } from '../theme';

export const Divider = ({ style, ...props }: ViewProps) => {
  const { colors } = useTheme();
  return (
    <View
      role="separator"
      {...props}
      style={[{ height: borderWidth.default, backgroundColor: colors.border }, style]}
    />
  );
};
