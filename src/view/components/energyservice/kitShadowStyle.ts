import { energyServiceColors } from '../../energyServiceColors';
import { ELEVATION, SHADOW } from '../../energyServiceSizes';
import { withAlpha } from '../../palette';
import { shadowStyle, type ShadowOptions } from '../shadowStyle';

/** The shadow of a raised surface in the challenge programme. */
export const kitShadowStyle = ({ shadowOffset, ...options }: ShadowOptions = {}) =>
  shadowStyle({
    shadowColor: withAlpha(energyServiceColors.onBackground, 0.2),
    shadowRadius: SHADOW.RADIUS.MD,
    elevation: ELEVATION.XS,
    ...options,
    shadowOffset: { width: shadowOffset?.width ?? 0, height: shadowOffset?.height ?? 1 },
  });
