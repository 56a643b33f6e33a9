import type { ComponentType } from 'react';

import { getDisplayName } from './getDisplayName';

/** A button that passes `params` to its handler, so that all rows of a list can share a handler. */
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
