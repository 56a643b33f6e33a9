import { Platform, type ViewStyle } from 'react-native';

import { palette } from '../palette';
import { elevation as elevations } from '../sizes';

export interface ShadowOptions {
  shadowColor?: string;
  shadowOffset?: { width?: number; height?: number };
  shadowRadius?: number;
  shadowOpacity?: number;
  elevation?: number;
}

/** The shadow under a bar, a card or a disc. */
export const shadowStyle = ({
  shadowColor = palette.black,
  shadowOffset: { width = 0, height = -1 } = {},
  shadowRadius = 3,
  shadowOpacity = 1,
  elevation = elevations.xs,
}: ShadowOptions = {}): ViewStyle => ({
  shadowColor,
  shadowOffset: { width, height },
  shadowRadius,
  shadowOpacity,
  ...(Platform.OS === 'android' && { elevation }),
});
