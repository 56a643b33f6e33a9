import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { NavigationService } from '@/platform/navigation';
import { GearButton } from '@/screens/common/GearButton';
import type { DeviceProps } from '@/store/core/device/deviceId';
import { H6, Pressable, Touchable } from '@/view/components/uiComponents';
import { iconContainerSize, iconSize, margin, padding, radius, smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useIsEnlarged } from '@/view/useFontScale';

export interface SensorTileProps extends DeviceProps {
  /** Shows the button that opens the sensor's settings. */
  editable?: boolean;
  onPress?: () => void;
  /** In a list to choose from: whether the sensor is chosen. */
  selected?: boolean;
  /** For testers: a touch shows what the sensor sends. */
  uiDebug?: boolean;
  /** Replaces the colours of all texts and icons. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

interface Props extends Omit<SensorTileProps, 'device'> {
  device: { id?: string; name?: string; model?: string };
  icon: ReactNode;
  /** Buttons beside the name. */
  children?: ReactNode;
}

/** The card of a sensor. Its buttons lie beside each other, so that each handles its own press. */
export const SensorTile = ({
  device: { id = '', name, model = '' },
  icon,
  editable = false,
  onPress,
  selected,
  uiDebug = false,
  color,
  style,
  children,
}: Props) => {
  const { colors } = useTheme();
  const lines = useIsEnlarged() ? undefined : 1;
  const openDebug = () => NavigationService.navigate('TouchDebug', { deviceId: id });
  const press = onPress ?? (uiDebug ? openDebug : undefined);
  const label = (
    <>
      <View style={styles.icon}>{icon}</View>
      <H6 bold numberOfLines={lines} color={color} style={styles.text}>
        {name}
      </H6>
    </>
  );
  return (
    <View style={[styles.tile, { backgroundColor: colors.surface }, style]}>
      <View style={styles.body}>
        {press ? (
          <Pressable
            role={selected === undefined ? 'button' : 'checkbox'}
            aria-checked={selected}
            onPress={() => press()}
            style={styles.name}
          >
            {label}
          </Pressable>
        ) : (
          <View style={styles.name}>{label}</View>
        )}
        {children ? <View style={styles.signals}>{children}</View> : null}
      </View>
      {editable ? (
        <GearButton
          name={name}
          color={color}
          onPress={() => NavigationService.push('EditDeviceSetting', { deviceId: id, model })}
        />
      ) : null}
    </View>
  );
};

/** An icon on a tile that opens its explanation when pressed. */
export const TileIndicator = ({
  label,
  onPress,
  children,
}: {
  label: string;
  onPress: () => void;
  children: ReactNode;
}) => (
  <Touchable accessibilityLabel={label} onPress={onPress} style={styles.control}>
    {children}
  </Touchable>
);

const room = Math.max(iconContainerSize.md, smallestTarget);

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    borderRadius: radius.sm,
    paddingVertical: padding.vertical.sm,
    paddingRight: padding.horizontal.sm,
  },
  // In large print the signals stand below the name.
  body: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  name: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: room,
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.md,
    paddingLeft: padding.horizontal.card,
  },
  icon: { width: iconSize.md, alignItems: 'center' },
  text: { flexShrink: 1 },
  signals: { flexDirection: 'row' },
  control: { width: room, height: room, alignItems: 'center', justifyContent: 'center' },
});
