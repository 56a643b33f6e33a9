import { StyleSheet, View, type ImageStyle, type StyleProp } from 'react-native';

import { ScaledImage } from '@/view/components/uiComponents';
import { hd } from '@/view/sizes';

interface Props {
  /** The addresses of the pictures. A picture that can't be loaded leaves no gap. */
  images?: string[];
  width: number;
  imageStyle?: StyleProp<ImageStyle>;
}

export const GiftImageList = ({ images = [], width, imageStyle }: Props) => (
  <View style={styles.column}>
    {images.map((uri) => (
      <ScaledImage key={uri} source={{ uri }} style={[{ width }, imageStyle]} />
    ))}
  </View>
);

export const RoundedGiftImageList = (props: Omit<Props, 'imageStyle'>) => (
  <GiftImageList {...props} imageStyle={styles.rounded} />
);

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  rounded: { borderRadius: hd(10), overflow: 'hidden' },
});
