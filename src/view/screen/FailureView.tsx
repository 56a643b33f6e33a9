import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { NavigationService } from '@/platform/navigation';
import { t } from '@/translations';

import { ActiveButton } from '../components/ActiveButton';
import { margin } from '../sizes';
import { FailureLine } from './FailureLine';

interface Props {
  children?: string;
  onRetry?: () => void;
}

/** Replaces a screen that can't be shown: an error message, optional retry and back buttons. */
export const FailureView = ({
  children = t('This screen could not be shown.'),
  onRetry,
}: Props) => {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  return (
    <View style={styles.middle}>
      <FailureLine onRetry={onRetry}>{children}</FailureLine>
      {navigation?.canGoBack() ? (
        <ActiveButton
          outlined
          label={t('Back')}
          style={styles.back}
          onPress={() => NavigationService.back(route?.key)}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center' },
  back: { marginHorizontal: margin.horizontal.lg },
});
