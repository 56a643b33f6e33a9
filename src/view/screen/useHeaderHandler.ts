import { useEffect, useRef } from 'react';

import type { HeaderHandlers, ScreenProps } from '@/platform/navigation/routes';

import { usePresence } from './usePresence';

/**
 * Makes a button of the header work. A screen that is drawn ahead of its time has no header yet, and
 * whoever comes back to it by its name brings parameters without the handler.
 */
export const useHeaderHandler = (
  { navigation, route }: ScreenProps,
  name: keyof HeaderHandlers,
  handler: () => unknown,
) => {
  const latest = useRef(handler);
  useEffect(() => {
    latest.current = handler;
  });
  const { isPresent } = usePresence();
  const own = useRef<() => unknown>(undefined);
  const given = route.params?.[name];
  useEffect(() => {
    // Another home can bring another screen to the same route, which finds the handler of the former.
    if (!isPresent || (given && given === own.current)) return;
    own.current = () => latest.current();
    navigation.setParams({ [name]: own.current });
  }, [navigation, isPresent, given, name]);
};
