import type { StyleProp, TextStyle } from 'react-native';

import { Caption, Title, type TypographyProps } from '@/view/components/uiComponents';

interface Props extends Omit<TypographyProps, 'children'> {
  text: string;
  /** The size to begin with. */
  fontSize?: number;
  style?: StyleProp<TextStyle>;
}

/** A bold word that becomes smaller until it fits, at the least as small as a caption. */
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
