import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Rect } from 'react-native-svg';

export type PictureProps = { style?: StyleProp<ViewStyle> };

/** `ink` is the colour of the drawing, `ground` that of the background and of cut-outs. */
export type Paint = { ink: string; ground: string };

const ACTIVE: Paint = { ink: '#0B769C', ground: '#E3F2F8' };
const INACTIVE: Paint = { ink: '#93A0A7', ground: '#FFFFFF' };

/** The two pictures of one answer: chosen, in the brand colour, and not chosen, in grey. */
export const answerPictures = (draw: (paint: Paint) => ReactNode) => {
  const picture = (paint: Paint, edge: string) => {
    const Picture = ({ style }: PictureProps) => (
      <Svg viewBox="0 0 80 80" style={style}>
        <Rect
          x={1}
          y={1}
          width={78}
          height={78}
          rx={13}
          fill={paint.ground}
          stroke={edge}
          strokeWidth={2}
        />
        {draw(paint)}
      </Svg>
    );
    return Picture;
  };
  return { active: picture(ACTIVE, ACTIVE.ink), inactive: picture(INACTIVE, '#DDE5E9') };
};
