import type { ReactNode } from 'react';

import type { RouteDefinition, ScreenProps } from '@/platform/navigation/routes';

import { StackHeader, type StackHeaderProps } from './headers';

interface HeaderOptions extends Pick<StackHeaderProps, 'visibleBackPress' | 'backPress'> {
  title: string;
  right?: ReactNode;
}

/**
 * A route with the header of an opened screen. The header is drawn anew whenever the route's
 * parameters change, so a screen makes its buttons appear by setting them.
 */
export const withHeader = (
  getComponent: RouteDefinition['getComponent'],
  toHeader: (props: ScreenProps) => HeaderOptions,
): RouteDefinition => ({
  getComponent,
  options: (props) => ({
    header: () => {
      const { right, ...header } = toHeader(props);
      return <StackHeader navigation={props.navigation} {...header} renderRight={right} />;
    },
  }),
});

/** A text among a route's parameters. */
export const textOf = ({ route }: ScreenProps, name: string): string => {
  const value = (route.params as Record<string, unknown> | undefined)?.[name];
  return typeof value === 'string' ? value : '';
};

/** The title of the item that a route was opened with. */
export const itemTitleOf = ({ route }: ScreenProps): string => {
  const { item } = (route.params ?? {}) as { item?: { title?: string; name?: string } };
  return item?.title || item?.name || '';
};

export const hasParam = ({ route }: ScreenProps, name: string) =>
  !!(route.params as Record<string, unknown> | undefined)?.[name];
