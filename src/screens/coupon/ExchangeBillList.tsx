import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { convertCommaFormatedString, multiplyBill } from '@/store/domain/service/point/points';
import { t } from '@/translations';
import { H5, oneLine, tabular, Touchable } from '@/view/components/uiComponents';
import { borderWidth, hd, padding, radius, smallestTarget, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useIsLargePrint } from '@/view/useFontScale';

import { getBalance } from './selectors';

/** In yen, and as many points. */
const SELECT_BILL = { MIN: 1, MAX: 5, UNIT: 1000 };

const bills = Array.from({ length: SELECT_BILL.MAX - SELECT_BILL.MIN + 1 }, (_, index) =>
  multiplyBill(SELECT_BILL.MIN + index, SELECT_BILL.UNIT),
);

interface Props {
  selectedBill: number;
  selectBill: (bill: number) => void;
}

/** The amounts that points can become. What the balance doesn't cover can't be chosen. */
export const ExchangeBillList = ({ selectedBill, selectBill }: Props) => {
  const { colors } = useTheme();
  const balance = useSelector(getBalance) ?? 0;
  const flexBasis = useIsLargePrint() ? '40%' : '28%';
  return (
    <View role="radiogroup" aria-label={t('select_bill')} style={styles.rows}>
      {bills.map((bill) => {
        const isSelected = bill === selectedBill;
        const isDisabled = balance < bill;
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
              { borderColor: edge, backgroundColor: isSelected ? colors.primary : ground },
            ]}
            onPress={() => selectBill(bill)}
          >
            <H5
              bold={!isDisabled}
              {...oneLine}
              color={isSelected ? colors.onPrimary : color}
              style={tabular}
            >
              {`${convertCommaFormatedString(bill)} ${t('Monetary unit')}`}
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
