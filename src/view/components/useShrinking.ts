import type { RefObject } from 'react';
import type { Text } from 'react-native';

/** Phones shrink a text that is told to fit. */
export const useShrinking = (_text: RefObject<Text | null>, _smallest: number) => {};
