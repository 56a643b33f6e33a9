import type { ReactNode } from 'react';

import { NavigationService } from '@/platform/navigation';
import type { RouteDefinition, ScreenProps } from '@/platform/navigation/routes';
import { t, type TextKey } from '@/translations';

import { HelpButton } from './HeaderButton';
import { StackHeader, type StackHeaderProps } from './headers';

interface HeaderOptions extends Pick<StackHeaderProps, 'visibleBackPress' | 'backPress'> {
  title: string;
  right?: ReactNode;
}

interface Route {
  key: string;
  params?: object;
}

const headers = new WeakMap<object, { key: string; header: ReactNode }>();

/**
 * Navigators draw their headers again with every change. One whose route has the same parameters as
 * before stays as it is.
 */
export const getCachedHeader = (route: Route, draw: () => ReactNode) => {
  const { key, params = route } = route;
  const known = headers.get(params);
  if (known?.key === key) return known.header;
  const header = draw();
  headers.set(params, { key, header });
  return header;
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
      getCachedHeader(props.route, () => {
        const { right, ...header } = toHeader(props);
        // Drawn ahead of its time, the screen can't go anywhere by itself.
        const navigation = { goBack: () => NavigationService.back(props.route.key) };
        return <StackHeader navigation={navigation} {...header} renderRight={right} />;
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

const toText = (value: unknown) => (typeof value === 'string' ? value : '');

/** A text among a route's parameters. What the server hands on may be anything. */
export const textOf = <Params extends object>(
  { route }: { route: { params?: Params } },
  name: keyof Params & string,
): string => toText(route.params?.[name]);

/** The title of the item that a route was opened with. */
export const itemTitleOf = ({ route }: ItemRoute): string => {
  const { item } = route.params ?? {};
  return toText(item?.title) || toText(item?.name);
};
