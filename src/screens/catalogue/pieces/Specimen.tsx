import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CaptionSmall, ScrollView } from '@/view/components/uiComponents';
import { margin, padding, radius } from '@/view/sizes';
import { useTheme } from '@/view/theme';

/** One tab of the catalogue. */
export const Chapter = ({ children }: { title: string; children: ReactNode }) => (
  <ScrollView tabIndex={0} contentContainerStyle={styles.chapter}>
    {children}
  </ScrollView>
);

interface Props {
  /** The component's name in the code. */
  name: string;
  /** The background colour that the component is made for. By default that of a card. */
  ground?: string;
  children: ReactNode;
}

/** Shows a component with its name. */
export const Specimen = ({ name, ground, children }: Props) => {
  const { colors } = useTheme();
  return (
    <View>
      <CaptionSmall color={colors.caption} style={styles.name}>
        {name}
      </CaptionSmall>
      <View style={[styles.card, { backgroundColor: ground ?? colors.surface }]}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  chapter: { padding: padding.horizontal.card, gap: margin.vertical.md },
  name: { marginBottom: margin.vertical.xs },
  card: {
    borderRadius: radius.default,
    padding: padding.horizontal.card,
    gap: margin.vertical.md,
  },
});
