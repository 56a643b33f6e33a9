import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '../components/Loading';
import { SpinnerDisc } from '../components/SpinnerDisc';
import { margin } from '../sizes';

/** Shorter waits need no sign. */
const PATIENCE = 300;

/** Whether something has run for so long that its wait needs a sign. */
export const useIsLong = (isRunning = true, patience = PATIENCE) => {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isRunning) return;
    const timer = setTimeout(() => setIsLong(true), patience);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isRunning, patience]);
  return isLong;
};

/** Shows its children only to who has to wait. */
export const Delayed = ({ children }: { children: ReactNode }) => (useIsLong() ? children : null);

/** When work covers the screen: once it takes long, from its first moment, or not at all. */
export type OverlayManner = 'late' | 'atOnce' | 'none';

export const LoadingOverlay = ({ manner }: { manner: OverlayManner }) => {
  if (manner === 'none') return null;
  const overlay = <Loading visible />;
  return manner === 'atOnce' ? overlay : <Delayed>{overlay}</Delayed>;
};

/** A disc at the top of its parent, as after a pull: what stands there can be read meanwhile. */
export const TopSpinner = ({ top = 0 }: { top?: number }) => (
  <Delayed>
    <SpinnerDisc style={{ top: top + margin.vertical.xs }} />
  </Delayed>
);

/** Lies over its parent alone: the member can do something else, or leave. */
export const LocalLoadingOverlay = ({ ground, color }: { ground: string; color?: string }) => (
  <Delayed>
    <View style={[StyleSheet.absoluteFill, { backgroundColor: ground }]}>
      <Loading visible noModal color={color} />
    </View>
  </Delayed>
);
