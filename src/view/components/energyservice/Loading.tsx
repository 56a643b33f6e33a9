import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { t } from '@/translations';

import { Loading as CommonLoading } from '../Loading';
import { colors } from './colors';

interface Props {
  /** Only the kind that covers the app can be hidden. */
  visible?: boolean;
  noModal?: boolean;
  /** Lies over its neighbours. */
  absolute?: boolean;
  size?: 'small' | 'large';
  color?: string;
}

/** A wait: of the whole app, or of one place in it. */
export const Loading = ({
  visible = false,
  noModal = false,
  absolute = false,
  size = 'large',
  color,
}: Props) => {
  if (!noModal) return <CommonLoading visible={visible} size={size} color={color} />;
  return (
    <View style={[styles.place, absolute && StyleSheet.absoluteFill]}>
      <ActivityIndicator
        role="progressbar"
        accessibilityLabel={t('Updating information')}
        size={size}
        color={color ?? colors.primary}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
