import { StyleSheet } from 'react-native';

import notification from '@/assets/images/appService/mimamori_notification.svg';
import { Image } from '@/view/components/uiComponents';

/** How a quiet day becomes a message. */
export const AlertImage = () => (
  <Image source={notification} style={styles.picture} contentFit="contain" />
);

const styles = StyleSheet.create({ picture: { width: '100%', aspectRatio: 360 / 200 } });
