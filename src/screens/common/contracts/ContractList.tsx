import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import { margin } from '@/view/sizes';

import { ContractBlock } from './ContractBlock';
import type { ContractRow } from './contractRows';

interface Props {
  contracts: readonly ContractRow[];
  /** The customer number of the selected contract. */
  selected?: string;
  onSelect: (customerNo: string) => void;
}

/** Lets the member choose one of several contracts. */
export const ContractList = ({ contracts, selected, onSelect }: Props) => (
  <View role="radiogroup" style={styles.list}>
    {contracts.map((contract, index) => (
      <ContractBlock
        key={contract.customerNo}
        contract={contract}
        label={t('Contract') + (index + 1)}
        selected={contract.customerNo === selected}
        onPress={() => onSelect(contract.customerNo)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ list: { gap: margin.vertical.md } });
