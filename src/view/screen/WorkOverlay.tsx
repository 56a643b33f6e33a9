import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '../components/Loading';

/** Shorter waits need no sign. */
const PATIENCE = 300;

/** Shows its children only to who has to wait. */
export const AfterAWhile = ({ children }: { children: ReactNode }) => {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsDue(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return isDue ? children : null;
};

/** When work covers the screen: once it takes long, from its first moment, or not at all. */
export type OverlayManner = 'late' | 'atOnce' | 'none';

export const WorkOverlay = ({ manner }: { manner: OverlayManner }) => {
  if (manner === 'none') return null;
  const overlay = <Loading visible />;
  return manner === 'atOnce' ? overlay : <AfterAWhile>{overlay}</AfterAWhile>;
};

/** Lies over its parent alone: the member can do something else, or leave. */
export const WorkInPlace = ({ ground, color }: { ground: string; color?: string }) => (
  <AfterAWhile>
    <View style={[StyleSheet.absoluteFill, { backgroundColor: ground }]}>
      <Loading visible noModal color={color} />
    </View>
  </AfterAWhile>
);
