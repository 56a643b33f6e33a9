import type { ReactNode } from 'react';
import { Text as SvgText, TSpan, type TextProps } from 'react-native-svg';

import { energyServiceColors } from '../../energyServiceColors';
import { hd } from '../../sizes';
import { Highlighter as CommonHighlighter, type HighlighterProps } from '../Highlighter';
import { createTypography, type TypographyProps } from '../typography';

/** The texts of the challenge programme, dark in both themes because its background is light. */
const create = (points: number, name: string) => {
  const Text = createTypography(points, name);
  const Typography = ({ color = energyServiceColors.darkText, ...props }: TypographyProps) => (
    <Text color={color} {...props} />
  );
  Typography.displayName = name;
  const { FONT_SIZE } = Text;
  return Object.assign(Typography, { FONT_SIZE, fontSize: FONT_SIZE });
};

export const Display2 = create(50, 'Display2');
export const Display3 = create(46, 'Display3');
export const Number = create(40, 'Number');
export const NumberInput = create(33, 'NumberInput');
export const H1 = create(30, 'H1');
export const H2 = create(22, 'H2');
export const H3 = create(20, 'H3');
export const H4 = create(18, 'H4');
export const H5 = create(17, 'H5');
export const H6 = create(16, 'H6');
export const Title3 = create(24, 'Title3');
export const Subtitle1 = create(15, 'Subtitle1');
export const Body1 = H5;
export const Body2 = create(14, 'Body2');
export const Caption = Subtitle1;
export const Description = create(13, 'Description');
export const Date = create(12, 'Date');
export const Overline = create(11, 'Overline');
export const Legend = create(9, 'Legend');
export const Card = Title3;

export const Highlighter = ({ textComponent = Body1, ...props }: HighlighterProps) => (
  <CommonHighlighter textComponent={textComponent} {...props} />
);

interface SvgTypographyProps extends TextProps {
  /** Replaces the default size, weight and colour. */
  svg?: TextProps;
  bold?: boolean;
  children?: ReactNode;
}

/** A text inside an SVG picture. All its lines start at the same `x`. */
const createSvg = (points: number, name: string) => {
  const fontSize = hd(points);
  const SvgTypography = ({ svg, bold = false, x, children, ...props }: SvgTypographyProps) => (
    <SvgText
      fontSize={fontSize}
      fontWeight={bold ? 'bold' : 'normal'}
      fill={energyServiceColors.darkText}
      {...svg}
      {...props}
    >
      {typeof children === 'string'
        ? children.split('\n').map((line, index) => (
            <TSpan key={index} x={x} dy={index && fontSize}>
              {line}
            </TSpan>
          ))
        : children}
    </SvgText>
  );
  SvgTypography.displayName = name;
  return SvgTypography;
};

export const Body2Svg = createSvg(13, 'Body2Svg');
export const OverlineSvg = createSvg(10, 'OverlineSvg');
