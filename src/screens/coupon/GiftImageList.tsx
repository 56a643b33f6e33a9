import { StyleSheet, View } from 'react-native';

import { ScaledImage } from '@/view/components/uiComponents';
import { hd } from '@/view/sizes';

interface Props {
  /** Their addresses. One that doesn't load leaves no gap. */
  images?: string[];
  width: number;
  rounded?: boolean;
}

export const GiftImageList = ({ images = [], width, rounded = false }: Props) => (
  <View style={styles.column}>
    {images.map((uri) => (
      <ScaledImage key={uri} source={{ uri }} style={[{ width }, rounded && styles.rounded]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  rounded: { borderRadius: hd(10), overflow: 'hidden' },
});
