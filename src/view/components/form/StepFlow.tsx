import { StyleSheet, View } from 'react-native';

interface Props {
  step: number;
  endStep: number;
}

/** A placeholder for the step marks of a registration. It renders only an empty row. */
export const StepFlow = (_: Props) => <View style={styles.row} />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
