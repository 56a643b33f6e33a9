/** Returns an object in which every property that isn't in `own` is a function without effect. */
export const stub = <Own extends object>(own: Own = {} as Own): Own =>
  new Proxy(own, {
    get: (target, name) => {
      if (name in target) return Reflect.get(target, name);
      if (typeof name === 'symbol' || name === 'then' || name === '__esModule') return undefined;
      return name.endsWith('Async') ? async () => null : function () {};
    },
    has: () => true,
  });

export const subscription = { remove: () => {} };
