import { useMemo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Svg } from 'react-native-svg';

import { readPicture } from './svgMarkup';

type Length = number | `${number}%`;

export interface SvgUriProps {
  /** SVG markup. Without it the box stays empty. */
  svgXmlData?: string;
  /** The size of the box in which the picture is centred. By default the picture's own size. */
  width?: Length;
  height?: Length;
  /** One colour for every filled shape. Strokes keep their own. */
  fill?: string | false;
  /** Colours from the picture's own style sheet take precedence over `fill`. */
  useSvgCss?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function SvgUri({ svgXmlData, width, height, fill, useSvgCss, style }: SvgUriProps) {
  const picture = useMemo(
    () => (svgXmlData ? readPicture(svgXmlData, fill || undefined, useSvgCss) : null),
    [svgXmlData, fill, useSvgCss],
  );
  if (!picture) return <View style={[{ width, height }, style]} />;
  const box = toBox(picture, width, height);
  return (
    // Hidden from screen readers: the component around it has the label.
    <Svg aria-hidden {...box} viewBox={picture.viewBox} style={[{ flexShrink: 0 }, style]}>
      {picture.children}
    </Svg>
  );
}

const toBox = (own: { width: number; height: number }, width?: Length, height?: Length) => {
  if (width === undefined && height === undefined) return { width: own.width, height: own.height };
  if (width === undefined && typeof height === 'number')
    return { width: (height * own.width) / own.height, height };
  if (height === undefined && typeof width === 'number')
    return { width, height: (width * own.height) / own.width };
  return { width, height };
};
