import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { height as heights, padding, width as widths } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useFontScale } from '@/view/useFontScale';

import { ChangeGroup } from '../ChangeGroup';
import { Paragraph, tabular } from '../typography';
import { keepInside } from './markerGeometry';
import { calcIndexes, calcXScale, type Inset } from './scales';

interface Props {
  data: readonly unknown[];
  selectedIndex: number;
  contentInset?: Inset;
  width: number;
  height: number;
  values: string | readonly string[];
}

/** The value of the selected bar. With several texts, a tap shows the next. */
export const Tooltip = ({ data, selectedIndex, contentInset, width, height, values }: Props) => {
  const { colors } = useTheme();
  const scale = useFontScale();
  const [modeIndex, setModeIndex] = useState(0);
  const texts = typeof values === 'string' ? [values] : values;
  const x = calcXScale({ width, domain: calcIndexes(data), contentInset });
  const box = {
    width: scale * getTextBoxWidth(texts[modeIndex] ?? texts[0] ?? ''),
    height: scale * getTextBoxHeight(),
  };
  const left = x(selectedIndex) - getLeftPadding(box.width, x.bandwidth());
  const place = {
    left: AIR + keepInside(left - AIR, box.width, width - 2 * AIR),
    top: height + padding.vertical.sm,
  };
  const pill = { ...box, borderRadius: box.height / 2, backgroundColor: colors.secondary };
  return (
    <ChangeGroup
      style={[styles.place, place]}
      visibleHeight={box.height}
      onChangeGroup={setModeIndex}
    >
      {texts.map((text, index) => (
        <View key={index} style={[styles.pill, pill]}>
          <Paragraph numberOfLines={1} color={colors.onSecondary} style={tabular}>
            {text}
          </Paragraph>
        </View>
      ))}
    </ChangeGroup>
  );
};

/** The least distance between the box and the edges of the chart. */
const AIR = padding.horizontal.md;

/** The width of a box for the text. The first punctuation mark isn't counted, as it is narrow. */
export const getTextBoxWidth = (text: string) => {
  const { length } = text.replace(/[!@#$%^&*(),.?":{}|<>]/, '');
  return widths.chartTooltip.box + Math.max(0, length - 3) * widths.chartTooltip.widthPerChar;
};

/** The least width of a chart whose tooltip can show all texts. `scale` is the font scale. */
export const getMinWidthForTooltip = (texts: readonly string[], scale: number) =>
  Math.max(...texts.map(getTextBoxWidth)) * scale + 2 * AIR;

export const getTextBoxHeight = () => heights.chartTooltip.box;

export const getLeftPadding = (boxWidth: number, bandWidth: number) => (boxWidth - bandWidth) / 2;

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  pill: { alignItems: 'center', justifyContent: 'center' },
});
