import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';

import type { Camera as CameraComponent, CameraProps } from './types';

export const Camera = (({ kinds, onRead }: CameraProps) => (
  <CameraView
    style={StyleSheet.absoluteFill}
    facing="back"
    mute
    barcodeScannerSettings={{ barcodeTypes: kinds }}
    onBarcodeScanned={onRead && (({ data }) => onRead(data))}
  />
)) satisfies CameraComponent;
