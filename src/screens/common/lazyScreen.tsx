import { lazy, Suspense, useState, type ComponentType } from 'react';

import { useHardwareBack } from '@/platform/hardwareBack';
import { Loading } from '@/view/components/uiComponents';

const leaveToScreen = () => false;

/**
 * For screens that members never open: they don't load them either. The phone's back key does the
 * same as the arrow, for what lies below was never opened.
 */
export const lazyScreen = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  onBackKey: () => boolean = leaveToScreen,
) => {
  let loaded: ComponentType<Props> | undefined;
  const toScreen = () =>
    loaded ?? (lazy(async () => ({ default: (loaded = await load()) })) as ComponentType<Props>);
  const WhenOpened = (props: Props) => {
    // A part that couldn't be loaded stays so: who tries again gets a new one.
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
