import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Button, type ButtonProps } from '@/view/components/hocComponents';
import { Loading, Title } from '@/view/components/uiComponents';
import { iconSize, margin, padding, radius, smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useIsLargePrint } from '@/view/useFontScale';

export type RemoteButtonProps = Pick<
  ButtonProps,
  | 'title'
  | 'svgIconProps'
  | 'onPress'
  | 'disabled'
  | 'containerStyle'
  | 'buttonStyle'
  /** For a button that is only a picture. */
  | 'accessibilityLabel'
>;

/** A large button that makes an appliance do something. */
export const RemoteButton = ({
  title,
  disabled,
  containerStyle,
  buttonStyle,
  ...props
}: RemoteButtonProps) => {
  const { colors } = useTheme();
  return (
    <Button
      {...props}
      title={title}
      disabled={disabled}
      containerStyle={[styles.container, containerStyle]}
      buttonStyle={[styles.button, buttonStyle]}
      disabledStyle={{ backgroundColor: colors.disabled }}
      titleStyle={styles.title}
      iconContainerStyle={title ? styles.icon : null}
    />
  );
};

interface GroupProps {
  leftButtonProps?: RemoteButtonProps;
  rightButtonProps?: RemoteButtonProps;
  /** Shows a spinner on the button, which can still be pressed. */
  leftButtonLoading?: boolean;
  rightButtonLoading?: boolean;
  leftButtonContainer?: StyleProp<ViewStyle>;
  rightButtonContainer?: StyleProp<ViewStyle>;
}

/** Two `RemoteButton`s side by side, or below each other in large print. */
export const RemoteButtonGroup = ({
  leftButtonProps,
  rightButtonProps,
  leftButtonLoading,
  rightButtonLoading,
  leftButtonContainer,
  rightButtonContainer,
}: GroupProps) => {
  const place = useIsLargePrint() ? null : styles.half;
  return (
    <View style={place && styles.group}>
      <Half
        button={leftButtonProps}
        isLoading={leftButtonLoading}
        style={[place, leftButtonContainer]}
      />
      <Half
        button={rightButtonProps}
        isLoading={rightButtonLoading}
        style={[place, rightButtonContainer]}
      />
    </View>
  );
};

interface HalfProps {
  button?: RemoteButtonProps;
  isLoading?: boolean;
  style?: StyleProp<ViewStyle>;
}

const Half = ({ button, isLoading, style }: HalfProps) => {
  const { colors } = useTheme();
  return (
    <View style={style}>
      <RemoteButton {...button} />
      <View style={styles.indicator}>
        <Loading
          noModal
          visible={isLoading}
          size="small"
          color={button?.disabled ? colors.primary : colors.onPrimary}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { marginVertical: margin.vertical.md },
  button: {
    minHeight: smallestTarget,
    paddingVertical: padding.vertical.lg,
    borderRadius: radius.default,
  },
  title: { fontSize: Title.FONT_SIZE, lineHeight: Title.FONT_SIZE * 1.5 },
  icon: { marginRight: margin.horizontal.lg },
  group: { flexDirection: 'row', gap: margin.horizontal.lg },
  half: { flex: 1 },
  indicator: {
    position: 'absolute',
    left: padding.horizontal.sm,
    top: 0,
    bottom: 0,
    width: iconSize.sm,
    pointerEvents: 'none',
  },
});
