import { StyleSheet } from 'react-native';

import { share } from '@/platform/share';
import { ENERGYSERVICE_CONSTANT } from '@/store/energyservice/constant';
import type { DecoratedDrDemand } from '@/store/energyservice/dr/demand';
import { t } from '@/translations';
import { H6 } from '@/view/components/energyservice/typography';
import { Dialog, UnderlineLinkButton } from '@/view/components/energyServiceComponents';
import { PADDING } from '@/view/energyServiceSizes';
import { getCustomerDrColors } from '@/view/getCustomerDrColors';

const { POSI } = ENERGYSERVICE_CONSTANT.DR.DEMAND.DR_TYPE;

/** Shares a picture of the whole dialog. */
export const ShareLink = ({ item: { drType } }: { item: DecoratedDrDemand }) => {
  const shareResult = () =>
    share.shareCaptureRef({
      ref: Dialog.getSreenRef(),
      shareOptions: { message: t('dr_Share hash tag') },
    });
  return (
    <UnderlineLinkButton
      textComponent={H6}
      textProps={{ bold: true }}
      textColor={getCustomerDrColors(drType).primaryVariant}
      style={styles.link}
      onPress={() => void shareResult()}
    >
      {t(drType === POSI ? 'dr_Share power shift results' : 'dr_Share power saving results')}
    </UnderlineLinkButton>
  );
};

const styles = StyleSheet.create({ link: { marginTop: PADDING.VERTICAL.LG } });
