import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { domain } from '@/store/domain';
import { pointExchangeDialogs } from '@/store/domain/appService/coupon/dialogs';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { Input, Paragraph, ThemeView } from '@/view/components/uiComponents';
import { Form } from '@/view/screen/Form';
import { WorkOverlay } from '@/view/screen/WorkOverlay';
import { margin, padding } from '@/view/sizes';

import { AllianceInfoCard } from './AllianceInfoCard';
import { ExchangeBillList } from './ExchangeBillList';
import { PointBalanceLabel } from './PointBalanceLabel';

const { exchangeCoupon } = domain.actions.appService.coupon.exchange;
const { loading } = domain.selectors.appService.coupon.exchange;
const { showDialog } = domain.actions.uiScreen.dialog;

const empty = { selectedBill: 0, membershipNumber: '', membershipNumberConfirm: '' };

/** Turns points into those of a partner, for a membership number that is typed twice. */
export const PointExchangeAlliance = ({
  route: { params: { giftId = '' } = {} },
}: ScreenProps<RouteParams['Coupon_PointExchangeAlliance']>) => {
  const dispatch = useAppDispatch();
  const isExchanging = useSelector(loading);
  const [values, setValues] = useState(empty);
  const { selectedBill, membershipNumber, membershipNumberConfirm } = values;
  const change = (changes: Partial<typeof empty>) => setValues({ ...values, ...changes });

  // The numbers are compared and sent as they were typed, blanks included.
  const submit = () => {
    if (membershipNumber !== membershipNumberConfirm) {
      dispatch(showDialog({ dialog: pointExchangeDialogs.membershipNumberError() }));
      return;
    }
    dispatch(exchangeCoupon({ couponId: giftId, point: selectedBill, memberId: membershipNumber }));
  };

  return (
    <ThemeView>
      <PointBalanceLabel />
      <Form
        form={{ values, change, submit, isSending: isExchanging, hasFailed: false }}
        confirmLabel={t('Next')}
        disabledConfirm={!selectedBill || !membershipNumber || !membershipNumberConfirm}
        contentStyle={styles.page}
      >
        <AllianceInfoCard giftId={giftId} />
        <Paragraph center>{t('select_bill')}</Paragraph>
        <ExchangeBillList
          selectedBill={selectedBill}
          selectBill={(bill) => change({ selectedBill: bill })}
        />
        <Input
          {...numberField}
          label={t('membership_number')}
          placeholder={t('membership_number')}
          value={membershipNumber}
          onChangeText={(text) => change({ membershipNumber: text })}
        />
        <Input
          {...numberField}
          accessibilityLabel={t('Please put it in again')}
          placeholder={t('Please put it in again')}
          value={membershipNumberConfirm}
          onChangeText={(text) => change({ membershipNumberConfirm: text })}
        />
      </Form>
      {isExchanging ? <WorkOverlay manner="late" /> : null}
    </ThemeView>
  );
};

/** Letters and digits, exactly as typed. */
const numberField = {
  keyboardType: 'email-address',
  autoCapitalize: 'none',
  autoCorrect: false,
  containerStyle: { marginBottom: 0 },
} as const;

const styles = StyleSheet.create({
  page: { gap: margin.vertical.md, padding: padding.horizontal.card },
});
