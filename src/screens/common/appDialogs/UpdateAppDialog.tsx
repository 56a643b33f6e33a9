import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { openAppStorePage } from '@/platform/linking/appStorePage';
import { NavigationService } from '@/platform/navigation';
import { domain } from '@/store/domain';
import { energyservice } from '@/store/energyservice';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { LowPriorityDialogs } from '@/view/components/Portal';
import { Dialog, Paragraph, UnderlineLinkedText } from '@/view/components/uiComponents';
import { useScreenFocus } from '@/view/screen/useScreenFocus';
import { borderWidth, hd, margin, padding, radius } from '@/view/sizes';
import { lightTheme } from '@/view/theme';

import { useIsMenuOpen } from '../useIsMenuOpen';

// A dialog is light in both themes.
const { text, border } = lightTheme.colors;

/**
 * Asks the member to update the app, as long as the energy service demands it. Each tab renders
 * this dialog, and only the focused tab shows it.
 */
export const UpdateAppDialog = () => {
  const dispatch = useAppDispatch();
  const isMenuOpen = useIsMenuOpen();
  const { bff } = energyservice.selectors;
  const modalOptions = useSelector(bff.modalOptions);
  const setInit = useSelector(bff.setInit);
  const { isScreenFocused } = useScreenFocus(!!modalOptions.visible);

  const hideModal = () => dispatch(energyservice.actions.bff.hideForceUpdateState());

  const onPointExchangeLink = () => {
    NavigationService.navigate('Coupon_PointExchangeDetail', {});
    dispatch(domain.actions.ui.saveAllModal({ modalOptions: { visible: false } }));
    hideModal();
    dispatch(energyservice.actions.ui.dialog.closeDialog());
  };

  return (
    <Dialog
      visible={isScreenFocused && !isMenuOpen}
      title={t('App update')}
      renderContent={() => (
        <ScrollView
          tabIndex={0}
          nestedScrollEnabled
          style={styles.notes}
          contentContainerStyle={styles.inner}
        >
          <Paragraph color={text}>{setInit?.appUpdateDetail}</Paragraph>
        </ScrollView>
      )}
      closeLabel={t('Perform the update')}
      onClose={openAppStorePage}
      renderFooter={() => (
        <>
          <UnderlineLinkedText onPress={onPointExchangeLink}>
            {t('Scan the QR code and exchange points')}
          </UnderlineLinkedText>
          <UnderlineLinkedText style={styles.lastLink} textStyle={styles.plain} onPress={hideModal}>
            {t('Do not update now')}
          </UnderlineLinkedText>
        </>
      )}
    />
  );
};

export const UpdateAppDialogHost = () => (
  <LowPriorityDialogs>
    <UpdateAppDialog />
  </LowPriorityDialogs>
);

const styles = StyleSheet.create({
  notes: {
    height: hd(190),
    borderWidth: borderWidth.default,
    borderColor: border,
    borderRadius: radius.sm,
  },
  inner: { paddingHorizontal: padding.horizontal.md, paddingVertical: padding.vertical.md },
  lastLink: { marginBottom: margin.vertical.md },
  plain: { textDecorationLine: 'none' },
});
