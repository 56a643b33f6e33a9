import type { RefObject } from 'react';
import type { Text } from 'react-native';

/** Does nothing: phones shrink texts by themselves (`adjustsFontSizeToFit`). */
export const useShrinking = (_text: RefObject<Text | null>, _smallest: number) => {};
