import { StyleSheet } from 'react-native';

import notification from '@/assets/images/appService/mimamori_notification.svg';
import { Image } from '@/view/components/uiComponents';

/** Explains when the service sends an email. */
export const AlertImage = () => (
  <Image source={notification} style={styles.picture} contentFit="contain" />
);

const styles = StyleSheet.create({ picture: { width: '100%', aspectRatio: 360 / 200 } });
