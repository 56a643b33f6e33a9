import type { BarcodeType } from 'expo-camera';
import type { ComponentType } from 'react';

/** A kind of printed code: squares or bars. */
export type CodeKind = BarcodeType;

export interface CameraProps {
  /** What the camera looks out for. */
  kinds: CodeKind[];
  /** Called many times a second while a code is in sight; without it the picture is only shown. */
  onRead?: (code: string) => void;
}

/** What the phone's back camera sees, as large as the view around it. */
export type Camera = ComponentType<CameraProps>;
