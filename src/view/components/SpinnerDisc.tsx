import type { ComponentProps } from 'react';
import { ActivityIndicator, Animated, StyleSheet } from 'react-native';

import { t } from '@/translations';

import { hd } from '../sizes';
import { useTheme } from '../theme';

export const DISC = hd(40);

/** A spinner above content that can still be read. `style` sets its position. */
export const SpinnerDisc = ({ style }: Pick<ComponentProps<typeof Animated.View>, 'style'>) => {
  const { colors } = useTheme();
  return (
    <Animated.View style={[styles.disc, { backgroundColor: colors.surface }, style]}>
      <ActivityIndicator
        role="progressbar"
        accessibilityLabel={t('Updating information')}
        color={colors.primary}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    alignSelf: 'center',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 1px 4px rgba(36, 49, 58, 0.3)',
    pointerEvents: 'none',
  },
});
