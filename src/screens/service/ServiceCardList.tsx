import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { NavigationService } from '@/platform/navigation';
import type { ScreenProps } from '@/platform/navigation/routes';
import type { AppDispatch } from '@/store/createAppStore';
import type { HomeCard } from '@/store/domain/service/homeCard';
import { useAppDispatch } from '@/store/hooks';
import { CardGrid } from '@/view/components/CardGrid';
import { RefreshScrollView } from '@/view/components/RefreshScrollView';
import { height, padding, wd, wp } from '@/view/sizes';
import { useFontScale } from '@/view/useFontScale';

import { cardRenderers } from './cardRenderers';
import { getCardList } from './getCardList';
import { useHomeRefresh } from './useHomeRefresh';
import { useVisibleCampaigns } from './useVisibleCampaigns';

const renderCard = (card: HomeCard, dispatch: AppDispatch) => {
  const { id: key, type } = card;
  const renderer = Object.hasOwn(cardRenderers, type ?? '') ? cardRenderers[type!] : undefined;
  // What this app can't draw keeps its place, so that an update moves no card.
  if (!renderer) return createElement(EmptyCard, { key, inactive: true });
  const item = card as never;
  const onTap = renderer.toTap?.(item, dispatch);
  const onTouch = () => {
    const screen = renderer.toScreen?.(item);
    return screen && NavigationService.prepare(...screen);
  };
  return createElement(renderer.Card, { key, item, onTap, onTouch } as never);
};

const EmptyCard = (_: { inactive: boolean }) => <View />;

/** The cards of the selected home. */
export const ServiceCardList = (screen: ScreenProps) => {
  const dispatch = useAppDispatch();
  const cards = useSelector(getCardList);
  const { refreshing, onPull } = useHomeRefresh(screen);
  useVisibleCampaigns();
  const cellHeight = height.serviceCard * useFontScale() + 2 * padding.vertical.card;
  return (
    <RefreshScrollView
      contentContainerStyle={styles.page}
      refreshing={refreshing}
      onRefresh={onPull}
    >
      <CardGrid itemsPerRow={2} itemHeight={cellHeight} expectedWidth={wp(100) - 2 * EDGE}>
        {cards.map((card) => renderCard(card, dispatch))}
      </CardGrid>
    </RefreshScrollView>
  );
};

const EDGE = wd(7);

const styles = StyleSheet.create({
  page: { paddingHorizontal: EDGE, paddingVertical: padding.vertical.sm },
});
