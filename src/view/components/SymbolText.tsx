import { StyleSheet, View } from 'react-native';

import { Subheading, type TypographyComponent, type TypographyProps } from './typography';

interface Props extends TypographyProps {
  symbol?: string;
  textComponent?: TypographyComponent;
}

/** A line of a list. Its text wraps below itself, not below the symbol. */
export const SymbolText = ({
  symbol = '・',
  textComponent: Text = Subheading,
  children,
  ...props
}: Props) => (
  <View style={styles.row}>
    <Text {...props}>{symbol}</Text>
    <View style={styles.rest}>
      <Text {...props}>{children}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, rest: { flex: 1 } });
