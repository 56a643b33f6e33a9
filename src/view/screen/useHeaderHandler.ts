import { useEffect, useEffectEvent } from 'react';

import { setHeaderHandler } from '@/platform/navigation/headerHandlers';
import type { HeaderHandlers, ScreenProps } from '@/platform/navigation/routes';

/** Makes a button of the header work. */
export const useHeaderHandler = (
  { route }: ScreenProps,
  name: keyof HeaderHandlers,
  handler: () => unknown,
) => {
  const press = useEffectEvent(handler);
  useEffect(() => setHeaderHandler(route.key, name, () => press()), [route.key, name]);
};
