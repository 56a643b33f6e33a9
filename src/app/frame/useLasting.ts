import { useLayoutEffect, useState } from 'react';

import type { ScreenProps } from '@/platform/navigation/routes';

type Navigation = ScreenProps['navigation'];

/** Leads to whichever navigation was handed on last, and takes its listeners along. */
const createLasting = (first: Navigation) => {
  let current = first;
  const heard = new Set<{ listen: (to: Navigation) => () => void; stop: () => void }>();
  const addListener = (...args: Parameters<Navigation['addListener']>) => {
    const listen = (to: Navigation) => to.addListener(...args);
    const entry = { listen, stop: listen(current) };
    heard.add(entry);
    return () => {
      heard.delete(entry);
      entry.stop();
    };
  };
  const follow = (next: Navigation) => {
    if (next === current) return;
    current = next;
    for (const entry of heard) {
      entry.stop();
      entry.stop = entry.listen(next);
    }
  };
  const navigation = new Proxy(first, {
    get: (_, name) => (name === 'addListener' ? addListener : Reflect.get(current, name)),
  });
  return { navigation, follow };
};

/**
 * A screen that was drawn ahead gets another route and another navigation when it opens. It would be
 * drawn anew for these while the member waits, so it keeps what it got first.
 */
export const useLasting = ({ navigation, route }: ScreenProps): ScreenProps => {
  const [lasting] = useState(() => createLasting(navigation));
  useLayoutEffect(() => lasting.follow(navigation), [lasting, navigation]);
  const [known, setKnown] = useState(route);
  const isSame = known.params === route.params;
  if (!isSame) setKnown(route);
  return { navigation: lasting.navigation, route: isSame ? known : route };
};
