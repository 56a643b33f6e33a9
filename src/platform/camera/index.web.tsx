import { useEffect } from 'react';
// eslint-disable-next-line no-restricted-imports -- Browsers draw any picture with it.
import { Image, StyleSheet, View } from 'react-native';

import printedCode from '@/assets/images/common/example_qr.svg';

import { levers } from '../levers.web';
import type { Camera as CameraComponent, CameraProps } from './types';

const readers = new Set<(code: string) => void>();

/** Shows a still picture instead of the camera's. Tests choose the text of the code. */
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
  /** Passes a code to all cameras that read codes at the moment. */
  read: (code: string) => [...readers].forEach((read) => read(code)),
};

export type CameraLevers = typeof cameraLevers;

levers.camera = cameraLevers;
