import type { ComponentType } from 'react';

import { getDisplayName } from './getDisplayName';

/** A button whose handler gets fixed parameters, so that a list needs no function of its own. */
export const withParams = <Props extends { onPress?: () => void }>(
  Button: ComponentType<Props>,
) => {
  const WithParams = <Params,>({
    params,
    onPress,
    ...props
  }: Omit<Props, 'onPress'> & { params: Params; onPress?: (params: Params) => void }) => (
    <Button {...(props as unknown as Props)} onPress={() => onPress?.(params)} />
  );
  WithParams.displayName = `withParams(${getDisplayName(Button)})`;
  return WithParams;
};
