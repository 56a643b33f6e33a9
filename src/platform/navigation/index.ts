import {
  CommonActions,
  DrawerActions,
  StackActions,
  type NavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  type StackNavigationState,
} from '@react-navigation/native';
import isSame from 'fast-deep-equal';

import { randomId } from '../randomId';
import { keepValidParams } from './keepValidParams';
import { findEntryMode, toRoutePaths, type RoutePath, type RouteTree } from './routePaths';
import type { RouteArgs, RouteCall, RouteName } from './routes';

type Params = object;

type Navigator = Pick<
  NavigationContainerRef<Record<string, Params | undefined>>,
  'isReady' | 'dispatch' | 'getRootState'
>;

type AnyState = NavigationState | PartialState<NavigationState>;

type StackState = StackNavigationState<ParamListBase>;

type Route = StackState['routes'][number];

/** The only routes inside a root route that may bring it up from another root route. */
const ENTRANCES = ['Intro', 'ProfileSetting'];

/** When the phone draws the app anew, the former navigator goes after the new one has come. */
let navigators: Navigator[] = [];
/** The latest of them. */
let navigator: Navigator | undefined;
let routes: RouteTree = {};
let places = new Map<string, RoutePath[]>();

const getRoot = () => {
  const state = navigator?.isReady() ? navigator.getRootState() : undefined;
  return state?.routes[state.index];
};

const toPrepared = (state: AnyState | undefined) =>
  (state as Partial<StackState> | undefined)?.preloadedRoutes ?? [];

const isPrepared = (name: string, state: AnyState | undefined) =>
  toPrepared(state).some((route) => route.name === name);

const isOpen = (name: string, { routes: open }: AnyState) =>
  open.some((route) => route.name === name);

/** What was drawn for one card can't open for another. */
const findPrepared = (state: AnyState, name: string, params?: Params) =>
  toPrepared(state).find((route) => route.name === name && isSame(route.params, params));

const toNewRoute = (name: string, params?: Params): Route => ({
  key: `${name}-${randomId()}`,
  name,
  params,
});

const change = (state: AnyState, changes: Partial<StackState>) =>
  navigator?.dispatch({
    ...CommonActions.reset({ ...(state as NavigationState), ...(changes as object) }),
    target: state.key,
  });

const openPrepared = (state: AnyState, name: string, params?: Params) => {
  const route = findPrepared(state, name, params) ?? toNewRoute(name, params);
  change(state, {
    routes: [...(state as StackState).routes, route],
    index: state.routes.length,
    preloadedRoutes: [],
  });
};

/** The screen becomes the only one of its stack. */
const showAsOnlyScreen = (state: AnyState, name: string, params?: Params) => {
  const route = findPrepared(state, name, params) ?? toNewRoute(name, params);
  change(state, { routes: [route], index: 0, preloadedRoutes: [] });
  closeMenu();
};

/** Of several places the nearest one, whose arrow leads back to where the member is. */
const findPlace = (name: string, roots: string[]): RoutePath | undefined => {
  const [nearest] = (places.get(name) ?? [])
    .filter(([first = '']) => roots.includes(first))
    .map((place) => ({
      place,
      turns: findNearestNavigator(place, navigator!.getRootState()!).way.length,
    }))
    .sort((one, other) => one.turns - other.turns);
  return nearest?.place;
};

/**
 * The stack in which a screen opens, and the turns that lead there: it may lie in another tab, or
 * beside the tabs. Nothing for one that isn't there yet.
 */
const findStackOf = (place: RoutePath) => {
  const { state, way } = findNearestNavigator(place, navigator!.getRootState()!);
  const turns: Parameters<Navigator['dispatch']>[0][] = [];
  let stack: AnyState | undefined = state;
  for (const part of way.slice(0, -1)) {
    turns.push({ ...CommonActions.navigate(part), target: stack.key });
    const open: AnyState['routes'] = stack.routes;
    stack = open.find((route: { name: string }) => route.name === part)?.state;
    if (!stack?.key) return undefined;
  }
  return { stack, turns };
};

/** What opens by itself, as from a notification, would stand behind the menu. */
const closeMenu = () => {
  let state: AnyState | undefined = navigator?.getRootState();
  while (state && state.type !== 'drawer') state = state.routes[state.index ?? 0]?.state;
  if (state) navigator?.dispatch({ ...DrawerActions.closeDrawer(), target: state.key });
};

const open = (state: AnyState, name: string, params: Params | undefined, isNew: boolean) => {
  if (isPrepared(name, state) && (isNew || !isOpen(name, state))) {
    openPrepared(state, name, params);
    closeMenu();
    return;
  }
  // Tabs and drawers have each of their screens once.
  const action =
    isNew && state.type === 'stack'
      ? StackActions.push(name, params)
      : CommonActions.navigate(name, params, { pop: true });
  navigator?.dispatch({ ...action, target: state.key });
};

const go = (name: string, params?: Params, isNew = false): boolean => {
  const root = getRoot();
  const found = places.get(name);
  if (!navigator || !root || !found) return false;
  const [first] = found;
  const place = findPlace(name, [root.name]);
  if (place?.length === 1) return true;
  if (place) {
    const known = findStackOf(place);
    if (known) {
      if (known.turns.length && findEntryMode(routes, place) === 'anew')
        showAsOnlyScreen(known.stack, name, params);
      else open(known.stack, name, params, isNew);
      for (const turn of known.turns) navigator.dispatch(turn);
      return true;
    }
    const { state, way } = findNearestNavigator(place, navigator.getRootState()!);
    const [screen = '', ...below] = way;
    const isFirst = !!findEntryMode(routes, place);
    open(state, screen, toScreenParams(below, params, { pop: !isNew, isFirst }), false);
    return true;
  }
  if (!first || (first.length > 1 && !ENTRANCES.includes(name))) return false;
  if (isPrepared(name, navigator.getRootState())) {
    navigator.dispatch(StackActions.replace(name, params));
    return true;
  }
  navigator.dispatch(CommonActions.reset({ index: 0, routes: [toRoute(first, params)] }));
  return true;
};

/**
 * Navigates by bare route name, from anywhere. The root is a switch: going to another root route
 * discards the one that is left.
 */
export const NavigationService = {
  /** Gives the function that lets go of it. */
  setTopLevelNavigator: (next: Navigator | null) => {
    if (!next) return undefined;
    const setNavigators = (all: Navigator[]) => {
      navigators = all;
      navigator = all.at(-1);
    };
    setNavigators([...navigators, next]);
    return () => setNavigators(navigators.filter((other) => other !== next));
  },
  getRootState: () => (navigator?.isReady() ? navigator.getRootState() : undefined),
  setRoutes: (tree: RouteTree) => {
    routes = tree;
    places = toRoutePaths(routes);
  },
  /** Brings the screens of a root route that isn't part of the start. */
  load: async (name: RouteName) => {
    await routes[name]?.load?.();
    places = toRoutePaths(routes);
  },
  /** Whether a route stands somewhere below another one. */
  isBelow: (name: string, above: RouteName): boolean =>
    (places.get(name) ?? []).some((place) => place.slice(0, -1).includes(above)),
  /** False, and nothing happens, for a route that can't be reached from here. */
  navigate: <Name extends RouteName>(...[name, params]: RouteArgs<Name>): boolean =>
    go(name, params as Params | undefined),
  /** Opens the screen once more above this one, also when it lies below already. */
  push: <Name extends RouteName>(...[name, params]: RouteArgs<Name>): boolean => {
    const top = getActiveRoute(navigator?.isReady() ? navigator.getRootState() : undefined);
    // A second touch on the same button has done its work already.
    if (top?.name === name && isSame(top.params, params)) return true;
    return go(name, params as Params | undefined, true);
  },
  /**
   * The door for what comes from outside: notifications, links, the server's content. Whatever name
   * and parameters are, they break nothing, and close nothing that the member has opened above.
   */
  navigateByName: (name: string, params?: unknown): boolean =>
    go(name, params ? keepValidParams(params) : undefined, hasScreensAbove(name)),
  /**
   * Draws a screen out of sight, so that it stands at once when its time comes: another root route,
   * or one that would open above this screen. The answer lets go of it again.
   */
  prepare: (...[name, params]: RouteCall): (() => void) => {
    const root = getRoot();
    const place = root && findPlace(name, [root.name, name]);
    if (!navigator || !place || root.name === name) return () => {};
    const state = findStackOf(place)?.stack;
    if (!state || isOpen(name, state)) return () => {};
    const route = findPrepared(state, name, params) ?? toNewRoute(name, params);
    change(state, { preloadedRoutes: [route] });
    return () => {
      const current = findState(navigator?.getRootState(), ({ key }) => key === state.key);
      if (current && toPrepared(current).some(({ key }) => key === route.key)) {
        change(current, { preloadedRoutes: [] });
      }
    };
  },
  /** With a route's key only that one closes: by the second of two quick taps it has gone. */
  back: (key?: string) => {
    const root = navigator?.isReady() ? navigator.getRootState() : undefined;
    const stack = key
      ? findState(root, ({ routes: open }) => open.some((route) => route.key === key))
      : undefined;
    if (!root || (key && !stack)) return;
    // Behind the first screen of a stack lies what stood before that stack.
    const isAbove = stack && stack.routes[0]?.key !== key;
    const target = isAbove && { source: key, target: stack.key };
    navigator?.dispatch({ ...CommonActions.goBack(), ...target });
  },
  popToTop: () => {
    if (getRoot()) navigator?.dispatch(StackActions.popToTop());
  },
};

/** The navigator that is meant, wherever it stands. */
const findState = (
  state: AnyState | undefined,
  isMeant: (state: AnyState) => boolean,
): AnyState | undefined => {
  if (!state || isMeant(state)) return state;
  for (const route of state.routes) {
    const found = findState(route.state, isMeant);
    if (found) return found;
  }
  return undefined;
};

/** Whether a screen has led the member on to others. The first one of a stack is where they end. */
const hasScreensAbove = (name: string) =>
  !!findState(
    navigator?.isReady() ? navigator.getRootState() : undefined,
    ({ type, routes: open }) =>
      type === 'stack' && open.slice(1, -1).some((route) => route.name === name),
  );

/**
 * The innermost navigator on the way that the member is in already, and the rest of the way. Those
 * around it needn't hear of it. One that was opened a moment ago isn't there yet.
 */
const findNearestNavigator = (place: RoutePath, root: NavigationState) => {
  let state: AnyState = root;
  let way = place;
  while (way.length > 1) {
    const active: AnyState['routes'][number] = state.routes[state.index ?? 0]!;
    if (active.name !== way[0] || !active.state?.key) break;
    state = active.state;
    way = way.slice(1);
  }
  return { state, way };
};

/** A name that isn't mounted yet is reached by nesting it along its place. */
const toScreenParams = (
  [screen = '', ...below]: RoutePath,
  params: Params | undefined,
  way: { pop: boolean; isFirst: boolean },
): Params => ({
  screen,
  params: below.length ? toScreenParams(below, params, way) : params,
  initial: way.isFirst && !below.length,
  pop: way.pop,
});

const toRoute = (
  [name = '', ...below]: RoutePath,
  params?: Params,
): PartialState<NavigationState>['routes'][number] =>
  below.length ? { name, state: { routes: [toRoute(below, params)] } } : { name, params };

/** The route that the member sees: the deepest active one. */
export const getActiveRoute = (state: AnyState | undefined) => {
  let route = state?.routes[state.index ?? state.routes.length - 1];
  while (route?.state) {
    const below: AnyState = route.state;
    route = below.routes[below.index ?? below.routes.length - 1];
  }
  return route;
};
