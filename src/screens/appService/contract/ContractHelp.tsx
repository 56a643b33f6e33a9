import { StyleSheet, View } from 'react-native';

import { drTypeStr } from '@/store/energyservice/features';
import { t } from '@/translations';
import { challengeCustomerNumberKey } from '@/translations/dynamicKeys';
import { Paragraph } from '@/view/components/uiComponents';
import { margin } from '@/view/sizes';
import { lightTheme } from '@/view/theme';

// A dialog is light in both themes.
const { text } = lightTheme.colors;

/** The help text about the choice of a contract, and about the contract in the challenges. */
export const ContractHelp = () => (
  <View style={styles.column}>
    <Paragraph center color={text}>
      {t(
        'You can change the contract information electricity charges, usage displayed on the home screen.',
      )}
    </Paragraph>
    <Paragraph center bold color={text}>
      {t('Modification method')}
    </Paragraph>
    <Paragraph center color={text}>
      {t(
        'Select the contract electricity charge usage amount you want to display on the home screen from the contract list, and press Settings to switch the display.',
      )}
    </Paragraph>
    <Paragraph center bold color={text}>
      {t(challengeCustomerNumberKey(drTypeStr))}
    </Paragraph>
    <Paragraph center color={text}>
      {t(
        'Customer numbers that are eligible to participate in the electricity conservation challenge are displayed. If the customer does not meet the conditions specified by our company, Not Eligible will be displayed.',
      )}
    </Paragraph>
  </View>
);

const styles = StyleSheet.create({ column: { gap: margin.vertical.md } });
