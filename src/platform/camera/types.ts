import type { BarcodeType } from 'expo-camera';
import type { ComponentType } from 'react';

/** A type of two-dimensional code or barcode. */
export type CodeKind = BarcodeType;

export interface CameraProps {
  /** The types of codes that the camera reads. */
  kinds: CodeKind[];
  /** Called many times a second while a code is visible. Without it, codes are ignored. */
  onRead?: (code: string) => void;
}

/** Shows the picture of the phone's back camera, and fills the view around it. */
export type Camera = ComponentType<CameraProps>;
