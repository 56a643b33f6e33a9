import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector, useStore } from 'react-redux';

import { useHardwareBack } from '@/platform/hardwareBack';
import { NavigationService } from '@/platform/navigation';
import type { ScreenProps } from '@/platform/navigation/routes';
import { ContractList } from '@/screens/common/contracts/ContractList';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { contractSwitchingDialogs } from '@/store/domain/appService/contract/switching';
import { drTypeStr } from '@/store/energyservice/features';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { t } from '@/translations';
import { challengeCustomerNumberKey } from '@/translations/dynamicKeys';
import { BottomButton, Caption, H5, Paragraph, ThemeView } from '@/view/components/uiComponents';
import { LoadView } from '@/view/screen/LoadView';
import { useHeaderHandler } from '@/view/screen/useHeaderHandler';
import { useLoad } from '@/view/screen/useLoad';
import { margin, padding, radius } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import {
  drTargetElectricityContractNo,
  getContractInfoList,
  getDisplaytElecContractNo,
} from './selectors';

const { fetchContractFlowRequest } = domain.actions.appService.contract.contract;
const { fetchExternals } = domain.actions.externalService.external;
const { getHeaders } = domain.selectors.externalService.corvane_lumadex;

const toTabs = () => NavigationService.navigate('MainTab');

/** Reloads the home's contracts on each visit. A home without a link to the utility has none. */
const useContracts = () => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<AppState>();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId);
  const fetch = async () => {
    await dispatch(awaited(fetchExternals.request()));
    if (getHeaders(getState()).authKey) await dispatch(awaited(fetchContractFlowRequest()));
  };
  return useLoad(fetch, { dataKey: siteId, reloadOnFocus: true, reloadOnForeground: true });
};

/** Chooses the contract whose bill the home tab shows. */
export const SwitchingContract = (screen: ScreenProps) => {
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const contracts = useSelector(getContractInfoList);
  const load = useContracts();
  const challengeNo = useSelector(drTargetElectricityContractNo);
  const displayed = useSelector(getDisplaytElecContractNo);
  const [chosen, setChosen] = useState<string>();
  // The chosen contract may have ended in the meantime.
  const offered = contracts.find(({ customerNo }) => customerNo === chosen);
  const selected = offered?.customerNo ?? displayed;
  const { dialog } = domain.actions.uiScreen;
  const { displaySettingFlow } = domain.actions.appService.visualize.displaySetting;

  useHardwareBack(toTabs);
  // The screen stays mounted behind the tabs. Each visit discards a choice that wasn't saved.
  useFocusEffect(useCallback(() => setChosen(undefined), []));
  useHeaderHandler(screen, 'onHelpPress', () =>
    dispatch(dialog.showDialog({ dialog: contractSwitchingDialogs.contractHelp() })),
  );

  return (
    <ThemeView>
      <LoadView load={load} empty={!contracts.length && t('This home has no contracts to show.')}>
        <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
          <Paragraph bold center color={colors.primary}>
            {t(
              'If you have multiple contracts, you can select one contract to display on the home screen',
            )}
          </Paragraph>
          <Caption color={colors.caption} accessibilityRole="header">
            {t('Contract list')}
          </Caption>
          <ContractList contracts={contracts} selected={selected} onSelect={setChosen} />
          <View style={[styles.challenge, { backgroundColor: colors.surface }]}>
            <Caption color={colors.caption}>{t(challengeCustomerNumberKey(drTypeStr))}</Caption>
            <H5 bold>{challengeNo}</H5>
          </View>
        </ScrollView>
      </LoadView>
      {contracts.length ? (
        <BottomButton
          confirmLabel={t('Setting')}
          onConfirmPress={() => dispatch(displaySettingFlow(selected))}
        />
      ) : null}
    </ThemeView>
  );
};

const styles = StyleSheet.create({
  page: { gap: margin.vertical.md, padding: padding.horizontal.card },
  challenge: { padding: padding.horizontal.card, borderRadius: radius.default },
});
