import { StyleSheet } from 'react-native';

import { t } from '@/translations';
import { Icon, Touchable } from '@/view/components/uiComponents';
import { iconContainerSize, smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Props {
  /** What the settings are about, for screen readers. */
  name?: string;
  color?: string;
  onPress: () => void;
}

/** Opens the settings of one item in a list. */
export const GearButton = ({ name = '', color, onPress }: Props) => {
  const { colors } = useTheme();
  return (
    <Touchable
      accessibilityLabel={`${name} ${t('Setting')}`.trim()}
      style={styles.button}
      onPress={onPress}
    >
      <Icon name="setting" color={color ?? colors.primary} />
    </Touchable>
  );
};

const room = Math.max(iconContainerSize.md, smallestTarget);

const styles = StyleSheet.create({
  button: { width: room, height: room, alignItems: 'center', justifyContent: 'center' },
});
