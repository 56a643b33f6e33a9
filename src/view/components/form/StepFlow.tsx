import { StyleSheet, View } from 'react-native';

interface Props {
  step: number;
  endStep: number;
}

/** The place of the step marks of a registration. It has none yet. */
export const StepFlow = (_: Props) => <View style={styles.row} />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
