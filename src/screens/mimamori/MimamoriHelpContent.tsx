import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import { Caption, Paragraph, Touchable } from '@/view/components/uiComponents';
import { margin, smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { AlertImage } from './AlertImage';
import { useWeblink } from './useWeblink';

/** Explains the watching service. */
export const MimamoriHelpContent = () => (
  <View style={styles.column}>
    <Paragraph center>
      {t(
        '(helpDialog)If the daily electricity usage of this application user (watched person) does not meet the set standard (notification level), the registered e-mail address will be notified.',
      )}
    </Paragraph>
    <AlertImage />
    <Announce />
  </View>
);

const Announce = () => {
  const open = useWeblink();
  const { colors } = useTheme();
  return (
    <View style={styles.notes}>
      <Caption>
        {t(
          "Setting the notification level to'high'will raise the standard for electricity usage and may result in more notifications.",
        )}
      </Caption>
      <Caption>{t('You can register up to 3 e-mail addresses.')}</Caption>
      <Touchable
        role="link"
        style={styles.line}
        onPress={() => open('MIMAMORI_TERMS_OF_USE_SCREEN')}
      >
        <Caption>
          {t('for the watching service.')}
          <Caption bold color={colors.primary} style={styles.link}>
            {t('the terms of use')}
          </Caption>
          {t('Please check')}
        </Caption>
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: margin.vertical.lg },
  notes: { gap: margin.vertical.md },
  line: { minHeight: smallestTarget, justifyContent: 'center' },
  link: { textDecorationLine: 'underline' },
});
