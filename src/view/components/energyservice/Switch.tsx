import {
  Platform,
  Switch as ToolkitSwitch,
  View,
  type StyleProp,
  type SwitchProps,
  type ViewStyle,
} from 'react-native';

import { Loading } from './Loading';

interface Props extends SwitchProps {
  containerStyle?: StyleProp<ViewStyle>;
  /** Covers the app with a spinner. */
  loading?: boolean;
}

const track = Platform.OS === 'ios' ? { true: '#125197' } : undefined;

export const Switch = ({ containerStyle, loading = false, ...props }: Props) => (
  <View style={containerStyle}>
    <ToolkitSwitch trackColor={track} {...props} />
    <Loading visible={loading} />
  </View>
);
