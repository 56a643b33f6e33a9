import { lazy, Suspense, type ComponentType } from 'react';

import { Loading } from '@/view/components/Loading';

/** For screens that members never open: they don't load them either. */
export const whenOpened = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  const Screen = lazy(async () => ({ default: await load() })) as unknown as ComponentType<Props>;
  const WhenOpened = (props: Props) => (
    <Suspense fallback={<Loading visible noModal />}>
      <Screen {...props} />
    </Suspense>
  );
  return WhenOpened;
};
