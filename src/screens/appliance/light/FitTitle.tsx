import type { StyleProp, TextStyle } from 'react-native';

import { Caption, Title, type TypographyProps } from '@/view/components/uiComponents';

interface Props extends Omit<TypographyProps, 'children'> {
  text: string;
  /** The font size if the text fits. */
  fontSize?: number;
  style?: StyleProp<TextStyle>;
}

/** A bold text that shrinks until it fits, but not below the size of a caption. */
export const FitTitle = ({
  text,
  fontSize = Title.DEFAULT_FONT_SIZE,
  numberOfLines = 1,
  style,
  ...props
}: Props) => (
  <Title
    bold
    adjustsFontSizeToFit
    minimumFontScale={Math.min(1, Caption.FONT_SIZE / fontSize)}
    numberOfLines={numberOfLines}
    {...props}
    style={[{ fontSize }, style]}
  >
    {text}
  </Title>
);
