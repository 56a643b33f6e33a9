type Listener = (data: unknown) => void;

const listeners = new Map<string, Set<Listener>>();

/** Named events inside the app, for parts that don't know each other. */
export const events = {
  emit: (name: string, data: unknown) => {
    for (const listener of [...(listeners.get(name) ?? [])]) listener(data);
  },
  /** Gives the function that ends the listening. */
  addListener: <Data>(name: string, listener: (data: Data) => void) => {
    const group = listeners.get(name) ?? new Set();
    listeners.set(name, group.add(listener as Listener));
    return () => void group.delete(listener as Listener);
  },
};
