import { Animated, StyleSheet, View } from 'react-native';

import box from '@/assets/images/service/point/gift_box.svg';
import lid from '@/assets/images/service/point/gift_lid.svg';
import { Image } from '@/view/components/uiComponents';
import { useFlow } from '@/view/motion';
import { hd } from '@/view/sizes';

const ROUND = 2400;
const SIZE = hd(96);

/** A present whose lid jumps up: once, or again and again. */
export const GiftBox = ({ loop }: { loop: boolean }) => {
  const progress = useFlow(ROUND, true, loop ? undefined : 1);
  const jump = (...outputRange: number[] | string[]) =>
    progress.interpolate({ inputRange: [0, 0.1, 0.25, 0.4, 1], outputRange });
  const lidMoves = [
    { translateY: jump(0, 0, -SIZE / 6, 0, 0) },
    { rotate: jump('0deg', '0deg', '-10deg', '0deg', '0deg') },
  ];
  return (
    <View style={styles.present}>
      <Image source={box} style={StyleSheet.absoluteFill} />
      <Animated.View style={[StyleSheet.absoluteFill, { transform: lidMoves }]}>
        <Image source={lid} style={StyleSheet.absoluteFill} />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  present: { width: SIZE, height: SIZE, marginTop: SIZE / 8 },
});
