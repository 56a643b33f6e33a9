import { StyleSheet, View } from 'react-native';

import { getBottomHeight } from '@/view/components/layoutHeights';
import { useIsLargePrint } from '@/view/useFontScale';

import { UpdateAppDialogHost } from './appDialogs/UpdateAppDialog';
import { NotAvailable } from './NotAvailable';

/** The first screen of a tab whose feature comes later. News of the app shows over every tab. */
export const LaterTab = () => {
  // Large print needs all the room above the tab bar.
  const paddingBottom = useIsLargePrint() ? getBottomHeight() : 0;
  return (
    <View style={[styles.fill, { paddingBottom }]}>
      <NotAvailable />
      <UpdateAppDialogHost />
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
