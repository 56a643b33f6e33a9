import type { StyleProp, TextStyle } from 'react-native';

import { Paragraph, type TypographyComponent, type TypographyProps } from './typography';

export interface HighlighterProps extends TypographyProps {
  textToHighlight: string;
  searchWords: readonly string[];
  textComponent?: TypographyComponent;
  highlightComponent?: TypographyComponent;
  highlightStyle?: StyleProp<TextStyle>;
}

/** A text in which `searchWords` have another style. */
export const Highlighter = ({
  textToHighlight,
  searchWords,
  textComponent: Plain = Paragraph,
  highlightComponent: Marked = Plain,
  highlightStyle,
  style,
  ...props
}: HighlighterProps) => (
  <Plain {...props} style={style}>
    {findAll(textToHighlight, searchWords).map(({ text, isFound }, index) =>
      isFound ? (
        <Marked key={index} {...props} style={[style, highlightStyle]}>
          {text}
        </Marked>
      ) : (
        text
      ),
    )}
  </Plain>
);

/** Splits the text into the words that were found and the parts between them. */
const findAll = (text: string, words: readonly string[]) => {
  const escaped = words.filter(Boolean).map((word) => word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  if (!escaped.length) return [{ text, isFound: false }];
  return text
    .split(new RegExp(`(${escaped.join('|')})`, 'i'))
    .map((part, index) => ({ text: part, isFound: index % 2 === 1 }))
    .filter((part) => part.text);
};
