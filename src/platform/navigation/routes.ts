import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { StackNavigationOptions, StackNavigationProp } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import type { Entry } from './routePaths';

/**
 * What each route is opened with, by its name. A feature adds its own in its `routes.tsx`:
 * `declare module '@/platform/navigation/routes' { interface RouteParams { … } }`.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RouteParams {}

export type RouteName = keyof RouteParams;

/** For routes that are opened by their name alone. */
export type NoParams = Record<string, never>;

/** What the arguments of `navigate` are for a route: it can be left out where nothing is needed. */
export type RouteArgs<Name extends RouteName> =
  Record<never, never> extends RouteParams[Name]
    ? [name: Name, params?: RouteParams[Name]]
    : [name: Name, params: RouteParams[Name]];

/** Any route with what it takes, to be opened later. */
export type RouteCall = { [Name in RouteName]: RouteArgs<Name> }[RouteName];

/** What a screen sets to make the buttons of its header work. */
export interface HeaderHandlers {
  onHelpPress?: () => void;
  onRefresh?: () => unknown;
  onSetting?: () => void;
  /** In the place of the arrow's own way. */
  onBackPress?: () => unknown;
}

/**
 * What every screen gets; for its own route `ScreenProps<RouteParams['Notice']>`. Each parameter may
 * be missing: content from the server opens routes too.
 */
export interface ScreenProps<Params extends object = object> {
  navigation: StackNavigationProp<ParamListBase>;
  route: Omit<RouteProp<ParamListBase>, 'params'> & { params?: Partial<Params> & HeaderHandlers };
}

export interface RouteDefinition<Params extends object = NoParams> {
  /** Asked when the route is first drawn: a screen that nobody opens is never loaded. */
  getComponent: () => ComponentType<ScreenProps<Params>>;
  options?: StackNavigationOptions | ((props: ScreenProps<Params>) => StackNavigationOptions);
  /** Which record the screen is about. Another one opens above it and leaves it as it is. */
  getId?: (params: Partial<Params>) => string | undefined;
  /** What only those may open who may do this in the selected home. */
  needs?: 'create' | 'update';
  /** The routes of the navigator that the component draws. */
  routes?: RouteTable;
  /** Brings them, where they aren't part of the start. Awaited before the route is drawn. */
  load?: () => Promise<void>;
  /** How its navigator opens for who comes in from elsewhere. */
  entry?: Entry;
}

/** Routes by name, in the order of their navigator; the first one is shown first. */
export type RouteTable = { [Name in RouteName]?: RouteDefinition<RouteParams[Name]> };

/** The navigators that features add their routes to. */
export type StackName =
  'DRStack' | 'ServiceStack' | 'MessageStack' | 'SettingStack' | 'DeviceStack' | 'DebugStack';

/** A feature's routes, by the stack that they stand in. */
export type FeatureRoutes = { [Stack in StackName]?: RouteTable };

/** The name of a route that belongs to a group. */
export const toScreenKey = <Namespace extends string = '', Key extends string = ''>(
  { namespace = '' as Namespace }: { namespace?: Namespace },
  key: Key,
) => `${namespace}${key}` as const;
