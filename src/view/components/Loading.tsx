import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { t } from '@/translations';

import { hd, margin } from '../sizes';
import { useTheme } from '../theme';
import { ActiveButton } from './ActiveButton';
import { Overlay } from './Overlay';

interface Props {
  visible?: boolean;
  /** Lies over its parent alone and lets the rest of the screen live. */
  noModal?: boolean;
  size?: 'small' | 'large';
  color?: string;
  buttons?: readonly { label: string; onPress: () => void; disabled?: boolean }[];
}

const noButtons: NonNullable<Props['buttons']> = [];

/** Shows that the app is busy with what the member has just asked for. */
export const Loading = ({
  visible = false,
  noModal = false,
  size = 'large',
  color,
  buttons = noButtons,
}: Props) => {
  const { colors } = useTheme();
  if (!visible) return null;
  const indicator = (
    <ActivityIndicator
      size={size}
      color={color ?? (noModal ? colors.primary : colors.onPrimary)}
      accessibilityLabel={t('Updating information')}
      role="progressbar"
    />
  );
  if (noModal) return <View style={styles.inPlace}>{indicator}</View>;
  return (
    <Overlay visible>
      {indicator}
      {buttons.map((button) => (
        <ActiveButton key={button.label} style={styles.button} {...button} />
      ))}
    </Overlay>
  );
};

const styles = StyleSheet.create({
  inPlace: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: hd(44),
  },
  button: { marginTop: margin.vertical.lg },
});
