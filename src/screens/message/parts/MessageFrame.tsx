import type { ReactNode } from 'react';
import { processColor, StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { t } from '@/translations';
import { SiteImageIcon } from '@/view/components/formComponents';
import { Caption, oneLine, Paragraph, SvgUri, Title } from '@/view/components/uiComponents';
import { palette, withAlpha } from '@/view/palette';
import { hd, iconSize, margin, padding, radius } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useIsLargePrint } from '@/view/useFontScale';

import { Coin } from './Coin';

interface HeaderProps {
  senderName?: string;
  image?: { uri?: string };
  timeLabel?: string;
  /** The points on offer. */
  point?: number;
}

const SENDER = hd(44);

export const MessageHeader = ({ senderName, image, timeLabel, point }: HeaderProps) => {
  const { colors } = useTheme();
  // With large text, the badge wraps to the next line.
  const isLarge = useIsLargePrint();
  return (
    <View style={[styles.header, isLarge && styles.wrapped]}>
      <SiteImageIcon imageSource={image ?? {}} size={SENDER} iconSize={0.7 * SENDER} />
      <View style={[styles.words, isLarge && styles.whole]}>
        <Paragraph {...oneLine}>{senderName}</Paragraph>
        {/* The grey of captions has too little contrast on the tint. */}
        <Caption {...oneLine} color={withAlpha(colors.text, 0.8)}>
          {timeLabel}
        </Caption>
      </View>
      {point ? (
        <View style={[styles.badge, { backgroundColor: colors.surface }]}>
          <Coin size={iconSize.sm} />
          <Paragraph bold>{`${point} ${t('Point unit')}`}</Paragraph>
        </View>
      ) : null}
    </View>
  );
};

/** These icons would become a plain box in a single colour. */
const toFill = (icon: string) => {
  if (icon === svgIcons.gasAlarmFront) return palette.white;
  return icon === svgIcons.paypay ? false : undefined;
};

export const MessageTitle = ({ icon, title }: { icon?: string; title?: string }) => {
  const { colors } = useTheme();
  return (
    <View style={styles.title}>
      {icon ? (
        <SvgUri
          svgXmlData={icon}
          width={iconSize.md}
          height={iconSize.md}
          fill={toFill(icon) ?? colors.text}
        />
      ) : null}
      <Title bold role="heading" style={styles.words}>
        {title}
      </Title>
    </View>
  );
};

interface Props extends HeaderProps {
  /** The colour of the card, at 10 % opacity. Grey by default. */
  tint?: string;
  icon?: string;
  title?: string;
  children?: ReactNode;
  /** Rendered below the content, on the tint. */
  below?: ReactNode;
}

/** Throws for an invalid colour. The phone would ignore it, and an alarm wouldn't look like one. */
const toKnownColor = (color?: string) => {
  if (color && processColor(color) === undefined) throw new Error(`Invalid colour: ${color}`);
  return color;
};

/** The frame of a message, with its sender and title. */
export const MessageFrame = ({ tint, icon, title, children, below, ...header }: Props) => {
  const { colors } = useTheme();
  const ground = { backgroundColor: toKnownColor(tint) ?? colors.caption };
  return (
    <View style={styles.card}>
      <View style={[StyleSheet.absoluteFill, styles.tint, ground]} />
      <MessageHeader {...header} />
      <View style={[styles.content, { backgroundColor: colors.surface }]}>
        <MessageTitle icon={icon} title={title} />
        {children}
      </View>
      {below}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { padding: padding.horizontal.lg, gap: margin.vertical.md },
  tint: { opacity: 0.1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: margin.horizontal.md },
  // Breaks a long word at the edge of the card.
  words: { flex: 1, minWidth: 0 },
  wrapped: { flexWrap: 'wrap' },
  whole: { minWidth: '70%' },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.sm,
    borderRadius: radius.default,
    padding: padding.horizontal.sm,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: margin.horizontal.md },
  content: {
    borderRadius: radius.default,
    padding: padding.horizontal.lg,
    gap: margin.vertical.lg,
  },
});
