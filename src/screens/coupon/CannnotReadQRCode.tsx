import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { ActiveButton, Input, Paragraph, ThemeView } from '@/view/components/uiComponents';
import { ScrollingFields } from '@/view/screen/Form';
import { LocalLoadingOverlay } from '@/view/screen/LoadingOverlay';
import { margin, padding, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { PointBalanceLabel } from './PointBalanceLabel';

const { checkShopCode } = domain.actions.appService.coupon.exchange;
const { isChecking, isCodeUnknown, shopCodeErrorFlag } =
  domain.selectors.appService.coupon.exchange;

/** Lets the member type the shop's code if the camera can't read it. */
export const CannnotReadQRCode = () => (
  <ThemeView>
    <PointBalanceLabel />
    <StoreCodeForm />
  </ThemeView>
);

const StoreCodeForm = () => {
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const [inputCode, setInputCode] = useState('');
  const isBusy = useSelector(isChecking);
  // The error of the last code is hidden while a new one is checked.
  const hasFailed = useSelector(shopCodeErrorFlag) && !isBusy;
  const isUnknown = useSelector(isCodeUnknown);
  const problem = isUnknown
    ? t('An error has occurred. Please try again after a while.')
    : t('Please enter the correct store code.');
  return (
    <ScrollingFields contentStyle={styles.page}>
      <Input
        label={t('store_code')}
        value={inputCode}
        onChangeText={setInputCode}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
      />
      <Paragraph
        bold
        center
        role={hasFailed ? 'alert' : undefined}
        color={hasFailed ? colors.status.alarm : undefined}
      >
        {hasFailed
          ? problem
          : t(
              'Enter the 13digit store code at the bottom of the 2D code installed in the store and click Next.',
            )}
      </Paragraph>
      <View style={styles.button}>
        <ActiveButton
          label={t('Next')}
          disabled={!inputCode}
          onPress={() => dispatch(checkShopCode({ inputCode }))}
        />
        {isBusy ? <LocalLoadingOverlay ground={colors.background} /> : null}
      </View>
    </ScrollingFields>
  );
};

const styles = StyleSheet.create({
  page: { padding: padding.horizontal.lg },
  button: { alignSelf: 'center', minWidth: wd(200), marginTop: margin.vertical.lg },
});
