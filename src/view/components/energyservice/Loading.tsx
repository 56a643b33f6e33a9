import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { t } from '@/translations';

import { Loading as CommonLoading } from '../Loading';
import { colors } from './colors';

interface Props {
  /** Has no effect with `noModal`. */
  visible?: boolean;
  noModal?: boolean;
  /** Covers its parent. Only with `noModal`. */
  absolute?: boolean;
  size?: 'small' | 'large';
  color?: string;
}

/** A spinner that covers the whole app, or with `noModal` only its own place. */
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
