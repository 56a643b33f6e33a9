import { StyleSheet, View } from 'react-native';

import { Image } from '@/view/components/uiComponents';
import { hd, padding, wd, wp } from '@/view/sizes';

/**
 * What a service is about, as wide as the screen and low enough to leave the chart in sight. Without
 * one, as after a notification, only the gap stays above the first card.
 */
export const ServicePicture = ({ source }: { source?: number }) =>
  source ? <Image source={source} contentFit="cover" style={styles.picture} /> : <View />;

/** The cards below the picture. */
export const dayScreen = StyleSheet.create({
  content: { gap: hd(10), paddingBottom: hd(24) },
  card: { marginHorizontal: wd(12) },
  settings: { gap: hd(12) },
  chartCard: { padding: padding.horizontal.md },
});

/** In a card of its own, which lies where `dayScreen` puts it. */
export const DAY_CHART_WIDTH = wp(100) - 2 * (wd(12) + padding.horizontal.md);

const styles = StyleSheet.create({ picture: { width: '100%', height: hd(150) } });
