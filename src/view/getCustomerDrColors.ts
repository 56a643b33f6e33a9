import { getDrType } from '@/store/energyservice/dr/demand';

import { energyServiceColors, type EnergyServicePalette } from './energyServiceColors';

type Colors = EnergyServicePalette & { dr?: Record<string, EnergyServicePalette> };

/** The colours of one kind of challenge. */
export const getCustomerDrColors = (
  drType?: string | null,
  colors: Colors = energyServiceColors,
): EnergyServicePalette => colors.dr?.[getDrType(drType)] ?? colors;
