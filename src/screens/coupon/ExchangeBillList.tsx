import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { t } from '@/translations';
import { H5, oneLine, tabular, Touchable } from '@/view/components/uiComponents';
import { borderWidth, hd, padding, radius, smallestTarget, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useIsLargePrint } from '@/view/useFontScale';

import { billList } from './selectors';

interface Props {
  selectedBill: number;
  selectBill: (bill: number) => void;
}

/** The amounts that points can be exchanged for. Those above the balance are disabled. */
export const ExchangeBillList = ({ selectedBill, selectBill }: Props) => {
  const { colors } = useTheme();
  const bills = useSelector(billList);
  const flexBasis = useIsLargePrint() ? '40%' : '28%';
  return (
    <View role="radiogroup" aria-label={t('select_bill')} style={styles.rows}>
      {bills.map(({ bill, label, isDisabled }) => {
        const isSelected = bill === selectedBill;
        // The balance may have fallen below the selected amount.
        const isFilled = isSelected && !isDisabled;
        const edge = isDisabled ? colors.border : colors.primary;
        const ground = isDisabled ? colors.background : colors.surface;
        const color = isDisabled ? colors.caption : colors.primary;
        return (
          <Touchable
            key={bill}
            role="radio"
            aria-checked={isSelected}
            disabled={isDisabled}
            style={[
              styles.bill,
              { flexBasis },
              { borderColor: edge, backgroundColor: isFilled ? colors.primary : ground },
            ]}
            onPress={() => selectBill(bill)}
          >
            <H5
              bold={!isDisabled}
              {...oneLine}
              color={isFilled ? colors.onPrimary : color}
              style={tabular}
            >
              {`${label} ${t('Monetary unit')}`}
            </H5>
          </Touchable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  rows: { flexDirection: 'row', flexWrap: 'wrap', gap: wd(10) },
  bill: {
    flexGrow: 1,
    minHeight: Math.max(smallestTarget, hd(56)),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: padding.horizontal.sm,
    borderWidth: borderWidth.bold,
    borderRadius: radius.default,
  },
});
