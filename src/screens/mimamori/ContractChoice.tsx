import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { ContractList } from '@/screens/common/contracts/ContractList';
import { toContractRows } from '@/screens/common/contracts/contractRows';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { BottomButton, Paragraph, ThemeView } from '@/view/components/uiComponents';
import { margin, padding } from '@/view/sizes';

const { availableContracts } = domain.selectors.appService.mimamori.mimamori;

/** Selects the contract whose use of electricity is watched: by default the first one. */
export const ContractChoice = () => {
  const dispatch = useAppDispatch();
  const { saveSelectedContract } = domain.actions.appService.mimamori.mimamori;
  const contracts = toContractRows(useSelector(availableContracts));
  const [chosen, setChosen] = useState('');
  const { customerNo: selected = '' } =
    contracts.find(({ customerNo }) => customerNo === chosen) ?? contracts[0] ?? {};
  return (
    <ThemeView>
      <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
        <Paragraph bold center>
          {selected
            ? t('Choose the contract to watch over.')
            : t('sorry. Customers cannot use the electric de watching support.')}
        </Paragraph>
        <ContractList contracts={contracts} selected={selected} onSelect={setChosen} />
      </ScrollView>
      <BottomButton
        confirmLabel={t('Next')}
        disabledConfirm={!selected}
        onConfirmPress={() => dispatch(saveSelectedContract(selected))}
      />
    </ThemeView>
  );
};

const styles = StyleSheet.create({
  page: { gap: margin.vertical.lg, padding: padding.horizontal.card },
});
