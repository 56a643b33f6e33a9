import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { useHardwareBack } from '@/platform/hardwareBack';
import { NavigationService } from '@/platform/navigation';
import type { ScreenProps } from '@/platform/navigation/routes';
import { ContractList } from '@/screens/common/contracts/ContractList';
import { domain } from '@/store/domain';
import { contractSwitchingDialogs } from '@/store/domain/appService/contract/switching';
import { drTypeStr } from '@/store/energyservice/features';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { challengeCustomerNumberKey } from '@/translations/families';
import { BottomButton, Caption, H5, Paragraph, ThemeView } from '@/view/components/uiComponents';
import { useHeaderHandler } from '@/view/screen/useHeaderHandler';
import { margin, padding, radius } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import {
  drTargetElectricityContractNo,
  getContractInfoList,
  getDisplaytElecContractNo,
} from './selectors';

const toTabs = () => NavigationService.navigate('MainTab');

/** Chooses the contract whose bill the home tab shows. */
export const SwitchingContract = (screen: ScreenProps) => {
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const contracts = useSelector(getContractInfoList);
  const challengeNo = useSelector(drTargetElectricityContractNo);
  const displayed = useSelector(getDisplaytElecContractNo);
  const [selected, setSelected] = useState(displayed);
  const { dialog } = domain.actions.uiScreen;
  const { displaySettingFlow } = domain.actions.appService.visualize.displaySetting;

  useHardwareBack(toTabs);
  // The screen lives on behind the tabs; a choice that was given up doesn't.
  useFocusEffect(useCallback(() => setSelected(displayed), [displayed]));
  useHeaderHandler(screen, 'onHelpPress', () =>
    dispatch(dialog.showDialog({ dialog: contractSwitchingDialogs.contractHelp() })),
  );

  return (
    <ThemeView>
      <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
        <Paragraph bold center color={colors.primary}>
          {t(
            'If you have multiple contracts, you can select one contract to display on the home screen',
          )}
        </Paragraph>
        {contracts.length ? (
          <Caption color={colors.caption} accessibilityRole="header">
            {t('Contract list')}
          </Caption>
        ) : null}
        <ContractList contracts={contracts} selected={selected} onSelect={setSelected} />
        <View style={[styles.challenge, { backgroundColor: colors.surface }]}>
          <Caption color={colors.caption}>{t(challengeCustomerNumberKey(drTypeStr))}</Caption>
          <H5 bold>{challengeNo}</H5>
        </View>
      </ScrollView>
      <BottomButton
        confirmLabel={t('Setting')}
        onConfirmPress={() => dispatch(displaySettingFlow(selected))}
      />
    </ThemeView>
  );
};

const styles = StyleSheet.create({
  page: { gap: margin.vertical.md, padding: padding.horizontal.card },
  challenge: { padding: padding.horizontal.card, borderRadius: radius.default },
});
