import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import { RadioMark } from '@/view/components/form/RadioMark';
import { Caption, H5, oneLine, Paragraph, Touchable } from '@/view/components/uiComponents';
import { borderWidth, hd, margin, padding, radius, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useIsLargePrint } from '@/view/useFontScale';

import type { ContractRow } from './contractRows';

interface Props {
  contract: ContractRow;
  label: string;
  selected: boolean;
  onPress: () => void;
}

/** One contract to choose. The whole block can be touched. */
export const ContractBlock = ({ contract, label, selected, onPress }: Props) => {
  const { colors } = useTheme();
  const head = { backgroundColor: selected ? colors.primary : colors.surface };
  const color = selected ? colors.onPrimary : colors.text;
  const border = { borderColor: selected ? colors.primary : colors.border };
  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      accessibilityLabel={`${label} ${contract.customerNo}`}
      onPress={onPress}
      style={[styles.block, border, { backgroundColor: colors.surface }]}
    >
      <View style={[styles.head, head]}>
        <RadioMark selected={selected} color={color} />
        <H5 bold color={color}>
          {label}
        </H5>
      </View>
      <View style={[styles.table, { borderTopColor: colors.border }]}>
        <Row label={t('Contractor')} value={contract.contractorName} />
        <Row label={t('Registered Address')} value={contract.registerdAddress} />
        <Row label={t('Customer No')} value={contract.customerNo} />
        <Row label={t('Contract Plan')} value={contract.contractPlan} />
      </View>
    </Touchable>
  );
};

interface RowProps {
  label: string;
  value: string;
}

const Row = ({ label, value }: RowProps) => {
  const { colors } = useTheme();
  const isLarge = useIsLargePrint();
  return (
    <View style={!isLarge && styles.row}>
      <View style={!isLarge && styles.label}>
        <Caption {...oneLine} color={colors.caption}>
          {label}
        </Caption>
      </View>
      <Paragraph bold style={!isLarge && styles.value}>
        {value}
      </Paragraph>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { borderWidth: borderWidth.bold, borderRadius: radius.default, overflow: 'hidden' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: wd(12),
    minHeight: hd(48),
    paddingHorizontal: padding.horizontal.card,
  },
  table: {
    gap: margin.vertical.sm,
    paddingVertical: padding.vertical.card,
    paddingHorizontal: padding.horizontal.card,
    borderTopWidth: borderWidth.default,
  },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: wd(12) },
  label: { width: wd(88) },
  value: { flex: 1 },
});
