import { useEffect } from 'react';
// eslint-disable-next-line no-restricted-imports -- Browsers draw any picture with it.
import { Image, StyleSheet, View } from 'react-native';

import printedCode from '@/assets/images/common/example_qr.svg';

import { levers } from '../levers.web';
import type { Camera as CameraComponent, CameraProps } from './types';

const readers = new Set<(code: string) => void>();

/** A still picture stands for what a camera sees, and a test says what is written in the code. */
export const Camera = (({ onRead }: CameraProps) => {
  useEffect(() => {
    if (!onRead) return;
    readers.add(onRead);
    return () => void readers.delete(onRead);
  }, [onRead]);
  return (
    <View style={[StyleSheet.absoluteFill, styles.counter]}>
      <Image source={printedCode} style={styles.code} />
    </View>
  );
}) satisfies CameraComponent;

const styles = StyleSheet.create({
  counter: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#4A5A63' },
  code: { width: 120, height: 120 },
});

const cameraLevers = {
  /** Holds a code in front of the camera. One that is off or paused doesn't see it. */
  read: (code: string) => [...readers].forEach((read) => read(code)),
};

export type CameraLevers = typeof cameraLevers;

levers.camera = cameraLevers;
