import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import { Caption, Paragraph, UnderlineLinkedText } from '@/view/components/uiComponents';
import { margin } from '@/view/sizes';

import { AlertImage } from './AlertImage';
import { useWeblink } from './useWeblink';

/** What the watching service does, and what to know about it. */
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
  return (
    <View style={styles.notes}>
      <Caption>
        {t(
          "Setting the notification level to'high'will raise the standard for electricity usage and may result in more notifications.",
        )}
      </Caption>
      <Caption>{t('You can register up to 3 e-mail addresses.')}</Caption>
      <View style={styles.line}>
        <Caption>{t('for the watching service.')}</Caption>
        <UnderlineLinkedText
          textComponent={Caption}
          onPress={() => open('MIMAMORI_TERMS_OF_USE_SCREEN')}
        >
          {t('the terms of use')}
        </UnderlineLinkedText>
        <Caption>{t('Please check')}</Caption>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: margin.vertical.lg },
  notes: { gap: margin.vertical.md },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
