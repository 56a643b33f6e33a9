import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { t } from '@/translations';
import { oneLine, Subheading, ThemeView } from '@/view/components/uiComponents';
import { hd, padding } from '@/view/sizes';

interface Props {
  above?: ReactNode;
  children: ReactNode;
}

/** A page to select a service. */
export const ServicePage = ({ above, children }: Props) => (
  <ThemeView>
    <ScrollView contentContainerStyle={styles.page}>
      {above}
      <Subheading center {...oneLine}>
        {t('Please select a service')}
      </Subheading>
      {children}
    </ScrollView>
  </ThemeView>
);

const styles = StyleSheet.create({ page: { padding: padding.horizontal.lg, gap: hd(10) } });
