import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { Caption, ThemeView } from '@/view/components/uiComponents';
import { Form } from '@/view/screen/Form';
import { margin, padding } from '@/view/sizes';

interface Props<Values extends object> extends ComponentProps<typeof Form<Values>> {
  /** The label of the home's ID. */
  idLabel: string;
  homeId?: string | null;
}

/** The frame of a profile in the settings, with the home's ID. */
export const SettingForm = <Values extends object>({
  idLabel,
  homeId,
  children,
  ...form
}: Props<Values>) => (
  <ThemeView>
    <Form {...form} contentStyle={styles.page}>
      {children}
      <Caption center style={styles.id}>{`${idLabel}: ${homeId?.toUpperCase() ?? ''}`}</Caption>
    </Form>
  </ThemeView>
);

const styles = StyleSheet.create({
  page: { padding: padding.horizontal.xl },
  id: { marginTop: margin.vertical.md },
});
