import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { svgIcons, type IconKey } from '@/assets/icons';
import {
  Caption,
  CaptionSmall,
  Card,
  oneLine,
  Paragraph,
  SvgUri,
  Title,
} from '@/view/components/uiComponents';
import { hp, iconSize, margin, padding, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useIsEnlarged } from '@/view/useFontScale';

interface Chip {
  id: string;
  icon: IconKey;
  label: string;
}

interface Props {
  title: string;
  picture?: ReactNode;
  pictureLabel?: string;
  /** Shown instead of a picture. */
  chips?: readonly Chip[];
  desc: string;
  alert?: string;
}

export const StepCard = ({ title, picture, pictureLabel, chips, desc, alert }: Props) => {
  const { colors } = useTheme();
  const isColumn = useIsEnlarged() || !!chips;
  return (
    <Card innerContainerStyle={styles.card}>
      <Title bold color={colors.primary} {...oneLine}>
        {title}
      </Title>
      <View style={[styles.row, isColumn && styles.column]}>
        {chips ? (
          <ServiceChipList chips={chips} />
        ) : (
          <View style={[styles.picture, !isColumn && styles.narrow]}>
            {picture}
            {pictureLabel ? <CaptionSmall center>{pictureLabel}</CaptionSmall> : null}
          </View>
        )}
        <View style={[styles.text, !isColumn && styles.beside]}>
          <Paragraph>{desc}</Paragraph>
          {alert ? <Caption color={colors.caption}>{alert}</Caption> : null}
        </View>
      </View>
    </Card>
  );
};

export const StepArrow = () => {
  const { colors } = useTheme();
  return <View style={[styles.arrow, { borderTopColor: colors.caption }]} />;
};

const ServiceChipList = ({ chips }: { chips: readonly Chip[] }) => {
  const { colors } = useTheme();
  return (
    <View style={styles.chips}>
      {chips.map(({ id, icon, label }) => (
        <View key={id} style={styles.chip}>
          <SvgUri
            svgXmlData={svgIcons[icon]}
            width={iconSize.sm}
            height={iconSize.sm}
            fill={colors.text}
          />
          <Caption center>{label}</Caption>
        </View>
      ))}
    </View>
  );
};

const ARROW = hp(1.2);

const styles = StyleSheet.create({
  card: { padding: padding.horizontal.lg, gap: margin.vertical.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: wd(12) },
  column: { flexDirection: 'column', alignItems: 'stretch' },
  picture: { alignItems: 'center', gap: margin.vertical.sm },
  narrow: { width: wd(112) },
  text: { gap: margin.vertical.sm },
  beside: { flex: 1 },
  arrow: {
    alignSelf: 'center',
    marginVertical: margin.vertical.md,
    borderTopWidth: ARROW,
    borderLeftWidth: ARROW,
    borderRightWidth: ARROW,
    borderColor: 'transparent',
  },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    gap: margin.horizontal.md,
  },
  chip: { alignItems: 'center' },
});
