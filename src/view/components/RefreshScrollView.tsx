import { RefreshControl, ScrollView } from 'react-native';

import { useTheme } from '../theme';
import type { RefreshScrollViewProps } from './RefreshScrollView.types';

/** A scroll view that asks for new data when it is pulled down. */
export const RefreshScrollView = ({ refreshing, onRefresh, ...props }: RefreshScrollViewProps) => {
  const { colors } = useTheme();
  return (
    <ScrollView
      {...props}
      refreshControl={
        <RefreshControl
          refreshing={refreshing}
          onRefresh={onRefresh}
          colors={[colors.primary]}
          tintColor={colors.primary}
        />
      }
    />
  );
};
