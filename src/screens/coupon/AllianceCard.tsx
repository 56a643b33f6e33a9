import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { DetailButton } from '@/screens/common/DetailButton';
import type { AllianceInfo } from '@/store/domain/appService/coupon/allianceInfo';
import { Caption } from '@/view/components/uiComponents';
import { margin, padding, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useIsLargePrint } from '@/view/useFontScale';

import { CouponCard } from './CouponCard';
import { GiftImageList } from './GiftImageList';

interface Props {
  info: AllianceInfo;
  /** Only the button of a card leads on. */
  onDetail: () => void;
}

/** A partner with what it offers. */
export const AllianceCard = ({ info: { image, title }, onDetail }: Props) => {
  const { colors } = useTheme();
  const width = useIsLargePrint() ? ROW : CARD;
  return (
    <CouponCard style={[{ width, borderColor: colors.primary }]} innerContainerStyle={styles.inner}>
      <GiftImageList images={image} width={width} />
      <View style={styles.words}>
        <Caption bold center numberOfLines={2}>
          {title}
        </Caption>
        <DetailButton name={title} onPress={onDetail} />
      </View>
    </CouponCard>
  );
};

/** Two cards in a row; in large print one, so that names keep their words whole. */
export const AllianceCardRows = ({ children }: { children: ReactNode }) => (
  <View style={styles.rows}>{children}</View>
);

const CARD = wd(165);
const ROW = wd(340);

const styles = StyleSheet.create({
  rows: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: padding.horizontal.card,
    paddingVertical: padding.vertical.md,
  },
  inner: { justifyContent: 'space-between' },
  words: { gap: margin.vertical.md, padding: padding.horizontal.md },
});
