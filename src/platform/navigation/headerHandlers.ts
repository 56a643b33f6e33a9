import type { HeaderHandlers } from './routes';

/**
 * What the buttons of a screen's header do. As parameters of the route, each of them would have
 * every navigator drawn anew while the member waits for the screen.
 */
const ofScreens = new Map<string, HeaderHandlers>();
const listeners = new Set<() => void>();

const save = (screen: string, handlers: HeaderHandlers) => {
  if (Object.keys(handlers).length) ofScreens.set(screen, handlers);
  else ofScreens.delete(screen);
  for (const listener of [...listeners]) listener();
};

/** Answers with the way to take the handler back. */
export const setHeaderHandler = <Name extends keyof HeaderHandlers>(
  screen: string,
  name: Name,
  handler: NonNullable<HeaderHandlers[Name]>,
) => {
  save(screen, { ...ofScreens.get(screen), [name]: handler });
  return () => {
    const { [name]: last, ...others } = ofScreens.get(screen) ?? {};
    // Another home can bring another screen to the same route, and it was quicker.
    if (last === handler) save(screen, others);
  };
};

/** The screen's own handler, or the one that the route was opened with. */
export const getHeaderHandler = (
  { key, params }: { key: string; params?: HeaderHandlers },
  name: keyof HeaderHandlers,
) => ofScreens.get(key)?.[name] ?? params?.[name];

/** For a header that shows only what the screen below can do. */
export const subscribeToHeader = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};
