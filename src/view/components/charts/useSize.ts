import { useCallback, useState } from 'react';
import { StyleSheet, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';

export interface Size {
  width: number;
  height: number;
}

/**
 * The size from the style if that has a width and a height. Otherwise the size from the layout,
 * which is undefined until the first layout.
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
