import { createElement, type ReactNode } from 'react';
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
import { useIsLargePrint } from '@/view/useFontScale';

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
  const { Card, toScreen, toTap } = renderer;
  const open = () => {
    const [name, params] = toScreen?.(item) ?? [];
    if (name) NavigationService.navigateByName(name, params);
  };
  const onTouch = () => {
    const screen = toScreen?.(item);
    return screen && NavigationService.prepare(...screen);
  };
  const onTap = toTap?.(item, dispatch) ?? (toScreen && open);
  // Many people tap everything twice.
  return createElement(Card, { key, item, onTap, onTouch, onDoubleTap: onTap } as never);
};

const EmptyCard = (_: { inactive: boolean }) => <View />;

/** The cards of the selected home. */
export const ServiceCardList = ({ below, ...screen }: ScreenProps & { below?: ReactNode }) => {
  const dispatch = useAppDispatch();
  const cards = useSelector(getCardList);
  const { refreshing, onPull } = useHomeRefresh(screen);
  useVisibleCampaigns();
  const itemsPerRow = useIsLargePrint() ? 1 : 2;
  return (
    <RefreshScrollView
      contentContainerStyle={styles.page}
      refreshing={refreshing}
      onRefresh={onPull}
    >
      <CardGrid itemsPerRow={itemsPerRow} itemHeight={CELL} expectedWidth={wp(100) - 2 * EDGE}>
        {cards.map((card) => renderCard(card, dispatch))}
      </CardGrid>
      <View style={styles.below}>{below}</View>
    </RefreshScrollView>
  );
};

const EDGE = wd(7);
const CELL = height.serviceCard + 2 * padding.vertical.card;

const styles = StyleSheet.create({
  page: { paddingHorizontal: EDGE, paddingTop: padding.vertical.sm },
  below: { marginTop: padding.vertical.sm, marginHorizontal: -EDGE },
});
