import { StyleSheet, View } from 'react-native';

import { apiClients } from '@/api/apiClients';
import { ScaledImage } from '@/view/components/uiComponents';
import { margin, radius } from '@/view/sizes';

interface Props {
  /** The names of the pictures in the public storage. */
  images?: readonly string[] | null;
}

/** The pictures of a message, in its full width. Leaves out pictures that can't be loaded. */
export const MessageImages = ({ images }: Props) =>
  images?.length ? (
    <View style={styles.images}>
      {images.map((name, index) => (
        <ScaledImage
          key={index}
          source={apiClients.storage.toImageUrl(name)}
          style={styles.image}
        />
      ))}
    </View>
  ) : null;

const styles = StyleSheet.create({
  images: { gap: margin.vertical.md },
  image: { borderRadius: radius.sm },
});
