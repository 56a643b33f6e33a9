import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import type { ScreenProps } from '@/platform/navigation/routes';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { ThemeView } from '@/view/components/ThemeView';
import { Title } from '@/view/components/typography';
import { padding } from '@/view/sizes';

/** The home tab. */
export const Service = ({ navigation }: ScreenProps) => {
  const dispatch = useAppDispatch();
  const site = useSelector(core.selectors.site.getSelectedSite);

  const refresh = useEffectEvent(
    (flags: { isInit?: boolean; isForce?: boolean; forceRefresh?: boolean }) =>
      void dispatch(domain.actions.main.fetchMain.request(flags)).catch(() => {}),
  );

  useEffect(() => {
    navigation.setParams({ onRefresh: () => refresh({ isForce: true, forceRefresh: true }) });
    let isFirst = true;
    return navigation.addListener('focus', () => {
      refresh(isFirst ? { isInit: true, isForce: true } : {});
      isFirst = false;
    });
  }, [navigation]);

  return (
    <ThemeView tabBarVisible>
      <ScrollView contentContainerStyle={styles.page}>
        <Title>{site.name}</Title>
      </ScrollView>
    </ThemeView>
  );
};

const styles = StyleSheet.create({ page: { padding: padding.horizontal.lg } });
