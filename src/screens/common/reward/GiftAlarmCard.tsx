import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { NavigationService } from '@/platform/navigation';
import { parseBillForJP } from '@/store/domain/service/point/points';
import { t } from '@/translations';
import { Caption, oneLine, Paragraph, tabular } from '@/view/components/uiComponents';
import { palette } from '@/view/palette';
import { fontSizes, padding, wd } from '@/view/sizes';

import { GiftLogo, GiftTicket } from './giftParts';
import { TYPE, type GiftAlarmItem } from './giftTypes';

export interface GiftAlarmProps {
  item: GiftAlarmItem;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Announces new gift cards, and leads to them. */
export const GiftAlarmCard = ({ item, onPress, style }: GiftAlarmProps) => {
  const open = () => {
    onPress?.();
    NavigationService.navigate('Point_Detail', { item: { type: TYPE.PAYPAY } });
  };
  return (
    <GiftTicket style={style} onPress={open}>
      <GiftAlarmCardContent {...item} />
    </GiftTicket>
  );
};

const GiftAlarmCardContent = ({ type, amount }: GiftAlarmItem) => (
  <View style={styles.content}>
    <GiftLogo type={type} />
    <View style={styles.value}>
      <Paragraph bold color={palette.paypay} style={[styles.amount, tabular]}>
        {parseBillForJP(amount)}
      </Paragraph>
      <View>
        <Caption bold color={palette.paypay}>
          {t('Monetary unit')}
        </Caption>
        <Caption bold>{t('Equivalent')}</Caption>
      </View>
    </View>
    <Caption bold center {...oneLine} style={styles.label}>
      {t('Gift card present')}
    </Caption>
  </View>
);

const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: padding.horizontal.md,
  },
  label: { alignSelf: 'stretch' },
  value: { flexDirection: 'row', alignItems: 'center', gap: wd(4) },
  amount: {
    fontSize: fontSizes.paypayAlarmCardAmount,
    lineHeight: fontSizes.paypayAlarmCardAmount * 1.2,
  },
});
