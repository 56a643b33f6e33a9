import { useCallback, useState } from 'react';
import { StyleSheet, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';

export interface Size {
  width: number;
  height: number;
}

/**
 * The size that the layout gave. None before the first layout: nothing can be placed then, unless the
 * style tells it.
 */
export const useSize = (style?: StyleProp<ViewStyle>) => {
  const [measured, setSize] = useState<Size>();
  const onLayout = useCallback(({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    setSize((old) => (old?.width === width && old.height === height ? old : { width, height }));
  }, []);
  const { width, height } = StyleSheet.flatten(style) ?? {};
  if (typeof width === 'number' && typeof height === 'number') return { size: { width, height } };
  return { size: measured, onLayout };
};
