import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { ScreenProps } from '@/platform/navigation/routes';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { BottomButton, Input, ThemeView } from '@/view/components/uiComponents';
import { ScrollingFields } from '@/view/screen/Form';
import { padding } from '@/view/sizes';

const { depositCash, withdrawCash } = domain.actions.appService.sampleWallet.wallet;

type Props = ScreenProps<{ item?: { walletId?: string } }>;

/** Digits, and one decimal point. */
const isAmount = (text: string) => /^\d*\.?\d*$/.test(text);

const toCashForm = (label: string, transfer: typeof depositCash | typeof withdrawCash) => {
  const CashForm = ({ route }: Props) => {
    const dispatch = useAppDispatch();
    const [cash, setCash] = useState('');
    const walletId = route.params?.item?.walletId;
    const onChangeCash = (text: string) => isAmount(text) && setCash(text);
    return (
      <ThemeView>
        <ScrollingFields
          contentStyle={styles.page}
          foot={
            <BottomButton
              confirmLabel={label}
              disabledConfirm={!/\d/.test(cash)}
              onConfirmPress={() => dispatch(transfer({ walletId, cash: Number(cash) }))}
            />
          }
        >
          <Input
            label="Cash"
            placeholder="Cash"
            keyboardType="decimal-pad"
            value={cash}
            onChangeText={onChangeCash}
          />
        </ScrollingFields>
      </ThemeView>
    );
  };
  return CashForm;
};

export const SampleWalletDeposit = toCashForm('Deposit', depositCash);
export const SampleWalletWithdraw = toCashForm('Withdraw', withdrawCash);

const styles = StyleSheet.create({ page: { padding: padding.horizontal.lg } });
