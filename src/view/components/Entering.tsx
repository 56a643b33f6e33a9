import type { ReactNode } from 'react';
import { Animated } from 'react-native';

import { useEntrance } from '../motion';

/** Fades and slides its children in, so that they are noticed. */
export const Entering = ({ children }: { children: ReactNode }) => {
  const entrance = useEntrance();
  const translateY = entrance.interpolate({ inputRange: [0, 1], outputRange: [-8, 0] });
  return (
    <Animated.View style={{ opacity: entrance, transform: [{ translateY }] }}>
      {children}
    </Animated.View>
  );
};
