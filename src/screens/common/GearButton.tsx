import { StyleSheet } from 'react-native';

import { t } from '@/translations';
import { Icon, Touchable } from '@/view/components/uiComponents';
import { iconContainerSize, smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Props {
  /** What is set there. */
  name?: string;
  color?: string;
  onPress: () => void;
}

/** The way to the settings of one thing in a list. */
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
