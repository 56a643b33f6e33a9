import { StyleSheet, View } from 'react-native';

import { DetailButton } from '@/screens/common/DetailButton';
import type { AllianceInfo } from '@/store/domain/appService/coupon/allianceInfo';
import { Caption, Card, defaultStyle } from '@/view/components/uiComponents';
import { margin, padding, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { GiftImageList } from './GiftImageList';

interface Props {
  list: AllianceInfo[];
  /** Only the button of a card leads on. */
  onDetail: (info: AllianceInfo) => void;
}

/** Partners with what they offer, two in a row. */
export const AllianceCards = ({ list, onDetail }: Props) => {
  const { colors } = useTheme();
  return (
    <View style={styles.rows}>
      {list.map((info) => (
        <Card
          key={info.id}
          style={[defaultStyle.card, styles.card, { borderColor: colors.primary }]}
          innerContainerStyle={styles.inner}
        >
          <GiftImageList images={info.image} width={CARD} />
          <View style={styles.words}>
            <Caption bold center numberOfLines={2}>
              {info.title}
            </Caption>
            <DetailButton name={info.title} onPress={() => onDetail(info)} />
          </View>
        </Card>
      ))}
    </View>
  );
};

const CARD = wd(165);

const styles = StyleSheet.create({
  rows: { flexDirection: 'row', flexWrap: 'wrap', padding: padding.horizontal.md },
  card: { width: CARD },
  inner: { justifyContent: 'space-between' },
  words: { gap: margin.vertical.md, padding: padding.horizontal.md },
});
