import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import { Subheading, Switch } from '@/view/components/uiComponents';
import { hd, margin } from '@/view/sizes';

interface Props {
  isActive: boolean;
  onActiveChange: (isActive: boolean) => void;
}

/** Turns a service off without deleting it. */
export const ActiveSetting = ({ isActive, onActiveChange }: Props) => (
  <View style={styles.row}>
    <Subheading bold numberOfLines={1} style={styles.title}>
      {t('Usage setting')}
    </Subheading>
    <Switch
      accessibilityLabel={t('Usage setting')}
      value={isActive}
      onValueChange={onActiveChange}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: hd(44),
    marginBottom: margin.vertical.lg,
  },
  title: { flexShrink: 1 },
});
