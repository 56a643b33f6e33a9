import type { ReactNode } from 'react';
import { StyleSheet, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';

import { hd, MAX_FONT_SCALE } from '../sizes';
import { useTheme } from '../theme';

export interface TypographyProps extends TextProps {
  bold?: boolean;
  center?: boolean;
  color?: string;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** Japanese needs air between its lines. */
const LINE = 1.5;

/** A text of one size. Other parts read its FONT_SIZE to fit themselves to it. */
const createTypography = (points: number, name: string) => {
  const FONT_SIZE = hd(points);
  const Typography = ({ bold, center, color, style, ...props }: TypographyProps) => {
    const { colors } = useTheme();
    const base: TextStyle = {
      fontSize: FONT_SIZE,
      lineHeight: FONT_SIZE * LINE,
      color: color ?? colors.text,
      ...(bold && styles.bold),
      ...(center && styles.center),
    };
    return <Text maxFontSizeMultiplier={MAX_FONT_SCALE} {...props} style={[base, style]} />;
  };
  Typography.displayName = name;
  return Object.assign(Typography, { FONT_SIZE });
};

const styles = StyleSheet.create({
  bold: { fontWeight: 'bold' },
  center: { textAlign: 'center' },
});

/** Figures that stand under each other or change in place. */
export const tabular: TextStyle = { fontVariant: ['tabular-nums'] };

export type TypographyComponent = ReturnType<typeof createTypography>;

export const H0 = createTypography(40, 'H0');
export const H1 = createTypography(32, 'H1');
export const H2 = createTypography(26, 'H2');
export const H3 = createTypography(22, 'H3');
export const H4 = createTypography(17, 'H4');
export const H5 = createTypography(16, 'H5');
export const H6 = createTypography(15, 'H6');
export const Paragraph = createTypography(15, 'Paragraph');
export const Caption = createTypography(13, 'Caption');
export const Caption2 = createTypography(12, 'Caption2');
export const CaptionSmall = createTypography(11, 'CaptionSmall');
export const CaptionSmall2 = createTypography(11, 'CaptionSmall2');
export const CaptionXSmall = createTypography(10, 'CaptionXSmall');

export const Headline = H3;
export const Title = H4;
export const Subheading = H6;

interface HighlighterProps extends TypographyProps {
  textToHighlight: string;
  searchWords: readonly string[];
  highlightStyle?: StyleProp<TextStyle>;
  textComponent?: TypographyComponent;
}

/** A text in which some words are drawn in another way. */
export const Highlighter = ({
  textToHighlight,
  searchWords,
  highlightStyle,
  textComponent: Component = Paragraph,
  ...props
}: HighlighterProps) => (
  <Component {...props}>
    {splitAt(textToHighlight, searchWords).map(({ text, isFound }, index) =>
      isFound ? (
        <Text key={index} style={highlightStyle}>
          {text}
        </Text>
      ) : (
        text
      ),
    )}
  </Component>
);

const splitAt = (text: string, words: readonly string[]) => {
  const escaped = words.filter(Boolean).map((word) => word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  if (!escaped.length) return [{ text, isFound: false }];
  return text
    .split(new RegExp(`(${escaped.join('|')})`))
    .map((part, index) => ({ text: part, isFound: index % 2 === 1 }))
    .filter((part) => part.text);
};
