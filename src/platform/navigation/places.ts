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

export type Place = string[];

/** Every place of every route name, the root route first. */
export const toPlaces = (tree: RouteTree, above: Place = []): Map<string, Place[]> => {
  const places = new Map<string, Place[]>();
  const add = (name: string, found: Place[]) =>
    places.set(name, [...(places.get(name) ?? []), ...found]);
  for (const [name, { routes }] of Object.entries(tree)) {
    const place = [...above, name];
    add(name, [place]);
    if (routes) toPlaces(routes, place).forEach((found, below) => add(below, found));
  }
  return places;
};

/** How the navigator around this place opens. */
export const findEntry = (tree: RouteTree, [name = '', ...below]: Place): Entry | undefined => {
  const route = tree[name];
  return route?.entry ?? (route?.routes && findEntry(route.routes, below));
};
