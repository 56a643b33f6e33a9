import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';

import { Loading } from '../components/Loading';
import { Paragraph } from '../components/typography';
import { padding } from '../sizes';
import { useTheme } from '../theme';
import { FailureLine } from './FailureLine';
import type { Load } from './useLoad';
import { AfterAWhile } from './WorkOverlay';

interface Props {
  load: Load;
  /** The sentence that stands here when there is nothing to show; false when there is something. */
  empty?: ReactNode;
  children?: ReactNode;
}

/** The part of a screen that shows loaded data, and how their loading goes. */
export const LoadView = ({ load, empty = false, children }: Props) => {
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
        {load.isLoading ? (
          <AfterAWhile>
            <View style={empty === false ? styles.above : styles.middle}>
              <Loading visible noModal size={empty === false ? 'small' : 'large'} />
            </View>
          </AfterAWhile>
        ) : null}
      </View>
      {load.hasFailed ? (
        <FailureLine onRetry={load.reload}>
          {t('The latest information could not be loaded.')}
        </FailureLine>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  empty: { flex: 1, justifyContent: 'center', padding: padding.horizontal.xl },
  middle: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  above: { position: 'absolute', top: 0, left: 0, right: 0, height: 44, pointerEvents: 'none' },
});
