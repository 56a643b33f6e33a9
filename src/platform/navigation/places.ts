/** Where routes stand: a navigator's routes by name, each with the routes below it. */
export interface RouteTree {
  [name: string]: {
    routes?: RouteTree;
    /** Brings the routes below it, for a route that isn't part of the start. */
    load?: () => Promise<void>;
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
