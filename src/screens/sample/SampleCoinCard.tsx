import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { svgIcons } from '@/assets/icons';
import { CardFigure, CardName, HomeCardFrame } from '@/screens/common/HomeCardFrame';
import type { AppState } from '@/store/createAppStore';
import { useThemedColor } from '@/view/components/charts/useThemedColor';
import { Caption, SvgUri } from '@/view/components/uiComponents';
import { iconSize, margin } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { findCoinPicture } from './coinPictures';
import { coin, type CoinItem } from './selectors';

/** What a coin costs today, and how much more or less than yesterday. */
export const SampleCoinCard = ({ item }: { item: CoinItem }) => {
  const { colors } = useTheme();
  const toShade = useThemedColor();
  const { price, isIncreased, diffPrice } = useSelector((state: AppState) => coin(state, { item }));
  const picture = findCoinPicture(item.itemId);
  const color = colors.status[isIncreased ? 'alarm' : 'caution'];
  const textColor = toShade(color);
  return (
    <HomeCardFrame color={color}>
      <View style={styles.row}>
        {picture ? <SvgUri svgXmlData={picture} width={iconSize.xs} height={iconSize.xs} /> : null}
        <CardName style={styles.name}>{item.name}</CardName>
      </View>
      <CardFigure value={price ?? ''} unit="USD" color={textColor} />
      <View style={styles.row}>
        <SvgUri
          svgXmlData={svgIcons[isIncreased ? 'upArrow' : 'downArrow']}
          width={Caption.FONT_SIZE}
          height={Caption.FONT_SIZE}
          fill={textColor}
        />
        <Caption color={textColor}>{`${diffPrice ?? ''} USD`.trim()}</Caption>
      </View>
    </HomeCardFrame>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: margin.horizontal.sm,
  },
  name: { flexShrink: 1 },
});
