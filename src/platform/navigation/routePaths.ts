/**
 * How a navigator opens for who comes in from elsewhere. In tabs its first screen lies below theirs.
 * Here they leave by the first arrow; and where it is "anew" they find nothing of the last visit.
 */
export type Entry = 'direct' | 'anew';

/** Where routes stand: a navigator's routes by name, each with the routes below it. */
export interface RouteTree {
  [name: string]: {
    routes?: RouteTree;
    /** Brings the routes below it, for a route that isn't part of the start. */
    load?: () => Promise<void>;
    entry?: Entry;
  };
}

export type RoutePath = string[];

/** Every place of every route name, the root route first. */
export const toRoutePaths = (tree: RouteTree, above: RoutePath = []): Map<string, RoutePath[]> => {
  const places = new Map<string, RoutePath[]>();
  const add = (name: string, found: RoutePath[]) =>
    places.set(name, [...(places.get(name) ?? []), ...found]);
  for (const [name, { routes }] of Object.entries(tree)) {
    const place = [...above, name];
    add(name, [place]);
    if (routes) toRoutePaths(routes, place).forEach((found, below) => add(below, found));
  }
  return places;
};

/** How the navigator around this place opens. */
export const findEntryMode = (
  tree: RouteTree,
  [name = '', ...below]: RoutePath,
): Entry | undefined => {
  const route = tree[name];
  return route?.entry ?? (route?.routes && findEntryMode(route.routes, below));
};
