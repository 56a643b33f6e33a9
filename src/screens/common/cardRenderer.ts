import type { ReactNode } from 'react';

import type { RouteCall } from '@/platform/navigation/routes';
import type { AppDispatch } from '@/store/createAppStore';

/** How the cards of one type are drawn, and what a tap on one does. */
export interface CardRenderer<Item = never> {
  /** Drawn anew only when something in its item has changed. */
  Card: (props: { item: Item }) => ReactNode;
  /** The detail that a tap opens. It is drawn while a second tap could still come. */
  toScreen?: (item: Item) => RouteCall | undefined;
  /** What a tap does where it opens no detail. Without either, the card's own buttons lead on. */
  toTap?: (item: Item, dispatch: AppDispatch) => (() => unknown) | undefined;
}

/** A feature's cards by their type. `cardRenderers` of the home tab joins the tables. */
export type CardRenderers = Record<string, CardRenderer>;
