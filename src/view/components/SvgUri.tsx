import { useMemo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Svg } from 'react-native-svg';

import { readPicture } from './svgMarkup';

type Length = number | `${number}%`;

export interface SvgUriProps {
  /** The markup of a picture. Without one the box stays empty. */
  svgXmlData?: string;
  /** The box; the picture is centred in it. Without a box it has the size it declares. */
  width?: Length;
  height?: Length;
  /** One colour for every filled shape. Strokes keep their own. */
  fill?: string | false;
  /** Colours that the picture's style sheet gives hold even against `fill`. */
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
    // Whatever it stands for is said by what it stands in.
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
