import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { GiftCard } from '@/screens/common/reward/GiftCard';
import { t } from '@/translations';
import { Caption, Paragraph } from '@/view/components/uiComponents';
import { hd, padding, wd } from '@/view/sizes';

import { getPaypayGiftList } from './selectors';

/** The gift cards that the member got for points. `header` scrolls with them. */
export const EarnedGiftCardList = ({ header }: { header: ReactElement | null }) => (
  <FlatList
    data={useSelector(getPaypayGiftList)}
    keyExtractor={({ id }) => id}
    renderItem={({ item }) => <GiftCard item={item} style={styles.gift} />}
    showsVerticalScrollIndicator={false}
    contentContainerStyle={styles.list}
    ListHeaderComponent={
      <>
        {header}
        <View style={styles.title}>
          <Paragraph bold role="heading">
            {t('Earned gift card')}
          </Paragraph>
          <Caption bold>{t('You can only receive your gift card once.')}</Caption>
        </View>
      </>
    }
  />
);

const styles = StyleSheet.create({
  list: { paddingBottom: padding.vertical.lg },
  title: { paddingHorizontal: padding.horizontal.lg, paddingVertical: padding.vertical.lg },
  gift: { marginHorizontal: wd(12), marginBottom: hd(10) },
});
