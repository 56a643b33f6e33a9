import { StyleSheet, View } from 'react-native';

import { SymbolText } from '@/view/components/hocComponents';
import {
  AdjustText,
  Caption,
  Caption2,
  CaptionSmall,
  H0,
  H1,
  H2,
  H3,
  H4,
  H5,
  H6,
  Highlighter,
  Paragraph,
  tabular,
} from '@/view/components/uiComponents';
import { palette } from '@/view/palette';
import { margin, radius } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { long } from './sampleTexts';
import { Specimen } from './Specimen';

const sizes = { H0, H1, H2, H3, H4, H5, H6, Paragraph, Caption, Caption2, CaptionSmall };

const states = [
  ['comfort', '快適'],
  ['caution', '注意'],
  ['warning', '警戒'],
  ['sWarning', '厳重警戒'],
  ['alarm', '危険'],
  ['risk', '非常に危険'],
] as const;

export const Texts = () => {
  const { colors } = useTheme();
  const grounds = { primary: colors.onPrimary, secondary: colors.onSecondary } as const;
  return (
    <>
      <Specimen name="H0 … CaptionSmall">
        {Object.entries(sizes).map(([name, Text]) => (
          <Text key={name} numberOfLines={1} style={tabular}>
            使用量 8,420円
          </Text>
        ))}
      </Specimen>
      <Specimen name="Paragraph, Caption">
        <Paragraph>{long.sentence}</Paragraph>
        <Caption color={colors.caption}>{long.sentence}</Caption>
      </Specimen>
      <Specimen name="AdjustText">
        <AdjustText>{long.choice}</AdjustText>
      </Specimen>
      <Specimen name="Highlighter">
        <Highlighter
          textToHighlight="2026年12月22日 18:40 更新"
          searchWords={[...'0123456789']}
          highlightStyle={styles.figure}
        />
      </Specimen>
      <Specimen name="SymbolText">
        <SymbolText>{long.sentence}</SymbolText>
        <SymbolText symbol="※">必ずご確認ください。</SymbolText>
      </Specimen>
      <Specimen name="palette">
        {states.map(([name, word]) => (
          <View key={name} style={[styles.state, { borderColor: palette[name] }]}>
            <H6 bold color={colors.text}>
              {word}
            </H6>
          </View>
        ))}
        {Object.entries(grounds).map(([name, color]) => (
          <View
            key={name}
            style={[styles.state, { backgroundColor: colors[name as keyof typeof grounds] }]}
          >
            <H6 bold color={color}>
              {name}
            </H6>
          </View>
        ))}
      </Specimen>
    </>
  );
};

const styles = StyleSheet.create({
  figure: { fontSize: H3.FONT_SIZE, fontWeight: 'bold' },
  state: {
    alignItems: 'center',
    borderRadius: radius.default,
    borderWidth: 2,
    borderColor: palette.transparent,
    padding: margin.vertical.sm,
  },
});
