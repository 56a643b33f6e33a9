import { StyleSheet, View } from 'react-native';

import { common } from '@/assets/energyservice/common';

import { energyServiceColors as colors } from '../../energyServiceColors';
import { ICON_SIZE, MARGIN } from '../../energyServiceSizes';

interface Props {
  color?: string;
  size?: number;
}

/** Shows that a card opens another screen. */
export const ArrowIcon = ({ color = colors.selectBox, size = ICON_SIZE.SM }: Props) => (
  <View style={styles.place}>
    <common.Arrow width={size} height={ICON_SIZE.MD} stroke={color} />
  </View>
);

const styles = StyleSheet.create({
  place: { alignSelf: 'center', left: -MARGIN.HORIZONTAL.MD },
});
