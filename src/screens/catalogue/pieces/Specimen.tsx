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
  /** The name under which screens find the piece. */
  name: string;
  /** The ground that the piece is made for, when it isn't a card. */
  ground?: string;
  children: ReactNode;
}

/** A piece on the card that it usually stands on. */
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
