import { lazy, Suspense, useState, type ComponentType } from 'react';

import { useHardwareBack } from '@/platform/hardwareBack';
import { Loading } from '@/view/components/uiComponents';

const leaveToScreen = () => false;

/**
 * Loads a screen's code only when it opens. `onBackKey` has to do the same as the back arrow of the
 * screen's header.
 */
export const lazyScreen = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  onBackKey: () => boolean = leaveToScreen,
) => {
  let loaded: ComponentType<Props> | undefined;
  const toScreen = () =>
    loaded ?? (lazy(async () => ({ default: (loaded = await load()) })) as ComponentType<Props>);
  const WhenOpened = (props: Props) => {
    // A failed `lazy` component stays failed, so the next visit creates a new one.
    const [Screen] = useState(toScreen);
    useHardwareBack(onBackKey);
    return (
      <Suspense fallback={<Loading visible noModal />}>
        <Screen {...props} />
      </Suspense>
    );
  };
  return WhenOpened;
};
