import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { hd } from '../sizes';
import { useTheme } from '../theme';
import { Touchable } from './Touchable';
import { Paragraph, type TypographyComponent } from './typography';

interface Props {
  children: string;
  disabled?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textComponent?: TypographyComponent;
}

/** An underlined link, centred in its row. */
export const UnderlineLinkedText = ({
  children,
  disabled,
  onPress,
  style,
  textStyle,
  textComponent: Text = Paragraph,
}: Props) => {
  const { colors } = useTheme();
  return (
    <Touchable role="link" disabled={disabled} onPress={onPress} style={[styles.row, style]}>
      <Text
        center
        bold
        color={disabled ? colors.caption : colors.primary}
        style={[styles.text, textStyle]}
      >
        {children}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    minHeight: hd(44),
    paddingVertical: hd(6),
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { textDecorationLine: 'underline' },
});
