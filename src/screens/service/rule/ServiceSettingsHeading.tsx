import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import { ActiveButton, Title } from '@/view/components/uiComponents';
import { margin, wd } from '@/view/sizes';

interface Props {
  buttonLabel: string;
  disabled: boolean;
  /** For a screen whose main button is another one. */
  outlined?: boolean;
  onPress: () => void;
}

/** The heading of a service's settings, with a button. */
export const ServiceSettingsHeading = ({ buttonLabel, ...button }: Props) => (
  <View style={styles.head}>
    <Title bold role="heading">
      {t('Service setting info')}
    </Title>
    <ActiveButton {...button} label={buttonLabel} style={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: margin.horizontal.md,
  },
  button: { minWidth: wd(96) },
});
