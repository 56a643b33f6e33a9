import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '../components/Loading';
import { Paragraph } from '../components/typography';
import { margin, padding } from '../sizes';
import { useTheme } from '../theme';
import { FailureLine } from './FailureLine';
import { Delayed, TopSpinner } from './LoadingOverlay';
import type { Load } from './useLoad';

interface Props {
  load: Load;
  /** The text to show when there are no data. False when there are some. */
  empty?: ReactNode;
  /** The height of the tab bar, if that covers the bottom of this view. */
  bottom?: number;
  children?: ReactNode;
}

/** Shows loaded data, a spinner while they load, and a failure with a retry button. */
export const LoadView = ({ load, empty = false, bottom = 0, children }: Props) => {
  const { colors } = useTheme();
  return (
    <View style={styles.fill}>
      <View style={styles.fill}>
        {empty === false ? children : null}
        {empty !== false && !load.isLoading && !load.hasFailed ? (
          <View style={styles.empty}>
            <Paragraph center color={colors.caption}>
              {empty}
            </Paragraph>
          </View>
        ) : null}
        {load.isLoading && empty === false ? <TopSpinner /> : null}
        {load.isLoading && empty !== false ? (
          <Delayed>
            <View style={styles.middle}>
              <Loading visible noModal />
            </View>
          </Delayed>
        ) : null}
      </View>
      {load.hasFailed ? (
        <FailureLine
          onRetry={load.reload}
          style={{ marginBottom: Math.max(bottom, margin.vertical.md) }}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  empty: { flex: 1, justifyContent: 'center', padding: padding.horizontal.xl },
  middle: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
