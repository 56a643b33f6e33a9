import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ProgressBar, type ProgressBarHandle } from '@/view/components/formComponents';
import { Highlighter, ThemeView } from '@/view/components/uiComponents';
import { hp, margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Props {
  bar: Ref<ProgressBarHandle>;
  /** A picture of the device, and what to do with it. */
  children: ReactNode;
  below?: ReactNode;
  /** Stays in its place while the rest scrolls. */
  foot?: ReactNode;
}

/** The page of a device search: instructions and a progress bar. */
export const SearchPage = ({ bar, children, below, foot }: Props) => (
  <ThemeView>
    <ScrollView contentContainerStyle={styles.page}>
      {children}
      <View style={styles.bar}>
        <ProgressBar ref={bar} />
      </View>
      {below}
    </ScrollView>
    {foot}
  </ThemeView>
);

/** Instructions in which `words` are highlighted. */
export const Manual = ({
  lines,
  words,
}: {
  lines: readonly string[];
  words: readonly string[];
}) => {
  const { colors } = useTheme();
  return (
    <View style={styles.manual}>
      {lines.map((line) => (
        <Highlighter
          key={line}
          center
          textToHighlight={line}
          searchWords={words}
          highlightStyle={{ color: colors.primary, fontWeight: 'bold' }}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingHorizontal: padding.horizontal.lg,
    paddingVertical: padding.vertical.lg,
    gap: margin.vertical.lg,
  },
  bar: { height: hp(3.34), alignSelf: 'stretch', alignItems: 'center' },
  manual: { gap: margin.vertical.md },
});
