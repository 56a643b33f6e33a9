import { StyleSheet, View } from 'react-native';

import { Image } from '@/view/components/uiComponents';
import { hd, padding, wd, wp } from '@/view/sizes';

/**
 * The picture of a service, as wide as the screen. Without one, as after a notification, an empty
 * view keeps the gap above the first card.
 */
export const ServicePicture = ({ source }: { source?: number }) =>
  source ? <Image source={source} contentFit="cover" style={styles.picture} /> : <View />;

/** Styles for the cards below the picture. */
export const dayScreen = StyleSheet.create({
  content: { gap: hd(10), paddingBottom: hd(24) },
  card: { marginHorizontal: wd(12) },
  settings: { gap: hd(12) },
  chartCard: { padding: padding.horizontal.md },
});

/** The width of a chart in a card that has the styles of `dayScreen`. */
export const DAY_CHART_WIDTH = wp(100) - 2 * (wd(12) + padding.horizontal.md);

const styles = StyleSheet.create({
  // In proportion to the width, so that every phone crops only the empty edges.
  picture: { width: '100%', height: wd(172) },
});
