import { ScrollView, StyleSheet } from 'react-native';

import { NavigationService } from '@/platform/navigation';
import { t } from '@/translations';
import { BottomButton, ThemeView } from '@/view/components/uiComponents';
import { padding } from '@/view/sizes';

import { MimamoriHelpContent } from './MimamoriHelpContent';

/** Explains the watching service before the member sets it up. */
export const MimamoriTutorial = () => (
  <ThemeView>
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <MimamoriHelpContent />
    </ScrollView>
    <BottomButton
      confirmLabel={t('Next')}
      onConfirmPress={() => NavigationService.navigate('ServiceStack_MimamoriSetting', {})}
    />
  </ThemeView>
);

const styles = StyleSheet.create({ page: { padding: padding.horizontal.lg } });
