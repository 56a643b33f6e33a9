import type { ReactNode } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import Svg from 'react-native-svg';

export type IconProps = {
  width?: number | string;
  height?: number | string;
  fill?: ColorValue;
  stroke?: ColorValue;
  style?: StyleProp<ViewStyle>;
};

type Colors = Pick<IconProps, 'fill' | 'stroke'>;

/** Creates an icon component with a default size. `draw` gets the caller's colours. */
export const drawing = (
  ownWidth: number,
  ownHeight: number,
  draw: (colors: Colors) => ReactNode,
) => {
  const Icon = ({ width = ownWidth, height = ownHeight, fill, stroke, style }: IconProps) => (
    <Svg width={width} height={height} viewBox={`0 0 ${ownWidth} ${ownHeight}`} style={style}>
      {draw({ fill, stroke })}
    </Svg>
  );
  return Icon;
};
