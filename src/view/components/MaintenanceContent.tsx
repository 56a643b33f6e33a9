import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';

import { margin } from '../sizes';
import { lightTheme } from '../theme';
import { Paragraph } from './typography';

const { text } = lightTheme.colors;

/** The maintenance hours of the utility's systems. */
export const MaintenanceContent = () => (
  <View style={styles.column}>
    <Paragraph center color={text}>
      {t(
        'It is under maintenance. We apologize for any inconvenience caused. Please wait for a while until the end.',
      )}
    </Paragraph>
    <Paragraph center color={text}>
      {t('Regular maintenance')}
      {'\n'}
      {t('4am to 6am every day')}
    </Paragraph>
    <Paragraph center color={text}>
      {t('Irregular maintenance')}
      {'\n'}
      {t('as needed')}
    </Paragraph>
  </View>
);

const styles = StyleSheet.create({ column: { gap: margin.vertical.lg } });
