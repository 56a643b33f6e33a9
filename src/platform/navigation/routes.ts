import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { StackNavigationOptions, StackNavigationProp } from '@react-navigation/stack';
import type { ComponentType } from 'react';

/** What every screen gets. */
export interface ScreenProps<Params extends object = Record<string, unknown>> {
  navigation: StackNavigationProp<ParamListBase>;
  route: Omit<RouteProp<ParamListBase>, 'params'> & { params?: Params };
}

export interface RouteDefinition {
  /** Asked when the route is first drawn: a screen that nobody opens is never loaded. */
  getComponent: () => ComponentType<never>;
  options?: StackNavigationOptions | ((props: ScreenProps) => StackNavigationOptions);
  /** The routes of the navigator that the component draws. */
  routes?: RouteTable;
  /** Brings them, where they aren't part of the start. Awaited before the route is drawn. */
  load?: () => Promise<void>;
}

/** Routes by name, in the order of their navigator; the first one is shown first. */
export type RouteTable = Record<string, RouteDefinition>;
