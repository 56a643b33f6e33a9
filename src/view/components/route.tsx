import type { ReactNode } from 'react';

import type { RouteDefinition, ScreenProps } from '@/platform/navigation/routes';
import { t, type TextKey } from '@/translations';

import { HelpButton } from './HeaderButton';
import { StackHeader, type StackHeaderProps } from './headers';

interface HeaderOptions extends Pick<StackHeaderProps, 'visibleBackPress' | 'backPress'> {
  title: string;
  right?: ReactNode;
}

const headers = new WeakMap<object, ReactNode>();

/** Navigators draw their headers again with every change. One whose route is the same stays as it is. */
export const keepHeader = (route: object, draw: () => ReactNode) => {
  if (!headers.has(route)) headers.set(route, draw());
  return headers.get(route);
};

/**
 * A route with the header of an opened screen. The header is drawn anew whenever the route's
 * parameters change, so a screen makes its buttons appear by setting them.
 */
export const withHeader = <Params extends object>(
  getComponent: RouteDefinition<Params>['getComponent'],
  toHeader: (props: ScreenProps<Params>) => HeaderOptions,
): RouteDefinition<Params> => ({
  getComponent,
  options: (props) => ({
    header: () =>
      keepHeader(props.route, () => {
        const { right, ...header } = toHeader(props);
        return <StackHeader navigation={props.navigation} {...header} renderRight={right} />;
      }),
  }),
});

interface TitledOptions extends Pick<HeaderOptions, 'visibleBackPress' | 'backPress'> {
  hasHelp?: boolean;
}

/** A route whose header always says the same. */
export const titled = <Params extends object>(
  getComponent: RouteDefinition<Params>['getComponent'],
  title: TextKey,
  { hasHelp = false, ...options }: TitledOptions = {},
) =>
  withHeader<Params>(getComponent, () => ({
    title: t(title),
    right: hasHelp && <HelpButton />,
    ...options,
  }));

interface ItemRoute {
  route: { params?: { item?: { title?: string; name?: string } } };
}

/** A text among a route's parameters. What the server hands on may be anything. */
export const textOf = <Params extends object>(
  { route }: { route: { params?: Params } },
  name: keyof Params & string,
): string => {
  const value: unknown = route.params?.[name];
  return typeof value === 'string' ? value : '';
};

/** The title of the item that a route was opened with. */
export const itemTitleOf = ({ route }: ItemRoute): string => {
  const { item } = route.params ?? {};
  return item?.title || item?.name || '';
};
