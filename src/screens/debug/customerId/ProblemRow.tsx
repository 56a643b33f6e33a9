import { StyleSheet, View } from 'react-native';

import { FailureLine } from '@/view/screen/FailureLine';
import { hp } from '@/view/sizes';

/** An error message. Its space is always reserved, so that nothing below it moves. */
export const ProblemRow = ({ children }: { children?: string }) => (
  <View style={styles.row}>
    {children ? <FailureLine style={styles.line}>{children}</FailureLine> : null}
  </View>
);

const styles = StyleSheet.create({
  row: { minHeight: hp(9.36), justifyContent: 'center' },
  line: { marginHorizontal: 0 },
});
