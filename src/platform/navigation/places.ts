/** Where routes stand: a navigator's routes by name, each with the routes below it. */
export interface RouteTree {
  [name: string]: {
    routes?: RouteTree;
    /** Brings the routes below it, for a route that isn't part of the start. */
    load?: () => Promise<void>;
    /** Whoever comes in from elsewhere finds nothing of the last visit, and leaves by the first arrow. */
    beginsAnew?: boolean;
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

/** Whether the navigator around this place keeps nothing from one visit to the next. */
export const beginsAnew = (tree: RouteTree, place: Place): boolean => {
  const [name = '', ...below] = place;
  const route = tree[name];
  return !!route?.beginsAnew || (!!route?.routes && beginsAnew(route.routes, below));
};
