import { useState, type ComponentType } from 'react';

import { getDisplayName } from './getDisplayName';

export interface CacheBustProps {
  /** Appended to the address of a picture. A new value loads the picture again. */
  bust: string;
  /** Takes the time of the picture's last change, in Unix seconds. */
  onPressReload: (modifiedAt: number) => void;
}

/** For pictures that change while their address stays. */
export const withCacheBust = <Props extends object>(
  Screen: ComponentType<Props & CacheBustProps>,
) => {
  const WithCacheBust = (props: Props) => {
    const [modifiedAt, setModifiedAt] = useState<number>();
    const bust = modifiedAt ? `?${modifiedAt}` : '';
    return <Screen {...props} bust={bust} onPressReload={setModifiedAt} />;
  };
  WithCacheBust.displayName = `withCacheBust(${getDisplayName(Screen)})`;
  return WithCacheBust;
};
