import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { dateTime } from '@/translations';

import { energyServiceColors as colors } from '../../energyServiceColors';
import { HEIGHT, MARGIN } from '../../energyServiceSizes';
import { Body2, Description, H4, Highlighter } from './typography';

interface BandProps {
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

interface DateTitleProps extends BandProps {
  /** Unix time, in seconds. */
  start: number;
  end: number;
}

const FIGURES = [...'0123456789-'];

/** A period on a coloured background, with its digits larger than the words between them. */
export const DateTitle = ({ start, end, style, textStyle }: DateTitleProps) => (
  <View style={[styles.band, style]}>
    <Highlighter
      bold
      textToHighlight={`${dateTime.unix(start).format('llll')}-${dateTime.unix(end).format('LT')}`}
      searchWords={FIGURES}
      textComponent={Body2}
      highlightComponent={H4}
      style={[textStyle, { color: colors.onPrimary }]}
    />
  </View>
);

interface TextTitleProps extends BandProps {
  text: string;
}

export const TextTitle = ({ text, style, textStyle }: TextTitleProps) => (
  <View style={[styles.band, style]}>
    <H4 bold style={textStyle}>
      {text}
    </H4>
  </View>
);

export const NumberTitle = ({ no = '', style }: { no?: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.number, style]}>
    <Description>{`No. ${no.toUpperCase()}`}</Description>
  </View>
);

const styles = StyleSheet.create({
  band: {
    minHeight: HEIGHT.TITLE.DATE.DEFAULT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  number: {
    alignSelf: 'flex-end',
    marginTop: MARGIN.VERTICAL.XS,
    marginBottom: MARGIN.VERTICAL.SM,
    marginRight: MARGIN.HORIZONTAL.MD,
  },
});
