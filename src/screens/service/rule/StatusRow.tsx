import { StyleSheet, View } from 'react-native';

import { Caption, H6, tabular } from '@/view/components/uiComponents';
import { margin, padding } from '@/view/sizes';

interface Props {
  title: string;
  values: readonly string[];
}

/** A setting of a service: the title, the first value on the left, and the next on the right. */
export const StatusRow = ({ title, values }: Props) => (
  <View style={styles.block}>
    <Caption bold>{title}</Caption>
    <View style={styles.values}>
      {values.map((value) => (
        <H6 key={value} style={tabular}>
          {value}
        </H6>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  block: { marginTop: margin.vertical.md },
  values: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: padding.horizontal.lg,
  },
});
