/** A part of the phone that has nothing to say here: whatever is asked of it does nothing. */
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
