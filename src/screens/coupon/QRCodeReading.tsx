import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { svgIcons } from '@/assets/icons';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { Caption, Paragraph, SvgUri, ThemeView, Touchable } from '@/view/components/uiComponents';
import { usePresence } from '@/view/screen/usePresence';
import { hd, margin, padding, smallestTarget, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { PointBalanceLabel } from './PointBalanceLabel';
import { RequestBanner } from './RequestBanner';

const { initQRErrorFlag, clickCannotQRCodeRead } = domain.actions.appService.coupon.exchange;
const { QRErrorFlag, isCodeUnknown } = domain.selectors.appService.coupon.exchange;

/** Reads the code on a shop's counter. */
export const QRCodeReading = () => {
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const hasFailed = useSelector(QRErrorFlag);
  const isUnknown = useSelector(isCodeUnknown);
  const { isPresent } = usePresence();
  useEffect(() => {
    if (isPresent) dispatch(initQRErrorFlag());
  }, [dispatch, isPresent]);
  return (
    <ThemeView>
      <PointBalanceLabel />
      <RequestBanner text={t('Please copy the 2D code for gift certificate exchange')} />
      <ScrollView contentContainerStyle={styles.page}>
        <Touchable style={styles.way} onPress={() => dispatch(clickCannotQRCodeRead())}>
          <SvgUri svgXmlData={svgIcons.info} width={hd(18)} height={hd(18)} fill={colors.primary} />
          <Paragraph bold color={colors.primary}>
            {t('Those who cannot read the 2D code')}
          </Paragraph>
        </Touchable>
        <View style={styles.error} role="alert">
          {hasFailed ? (
            <Caption center color={colors.error}>
              {isUnknown
                ? t('An error has occurred. Please try again after a while.')
                : t('2DCode_read_error_text')}
            </Caption>
          ) : null}
        </View>
        <Caption>{t('Please read the 2D code installed at the alliance store.')}</Caption>
        <Caption>
          {t(
            'If you cannot read the 2D code, press People who cannot read the 2D code and enter the store code listed at the bottom of the 2D code installed in the store.',
          )}
        </Caption>
      </ScrollView>
    </ThemeView>
  );
};

const styles = StyleSheet.create({
  page: { gap: margin.vertical.sm, padding: padding.horizontal.lg },
  way: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: wd(4),
    minHeight: smallestTarget,
  },
  error: { minHeight: hd(40), justifyContent: 'center' },
});
