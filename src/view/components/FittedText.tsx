import { useRef } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

import { SMALLEST_PRINT } from '../sizes';
import { useFontScale } from '../useFontScale';
import { useShrinking } from './useShrinking';

/** One line that shrinks until it fits its box, by default not below `SMALLEST_PRINT`. */
export const FittedText = (props: TextProps) => {
  const text = useRef<Text>(null);
  const { fontSize = SMALLEST_PRINT } = StyleSheet.flatten(props.style) ?? {};
  const smallestPrint = Math.min(1, SMALLEST_PRINT / (fontSize * useFontScale()));
  const { minimumFontScale: smallest = smallestPrint } = props;
  useShrinking(text, smallest);
  return (
    <Text
      ref={text}
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={smallest}
      {...props}
    />
  );
};
