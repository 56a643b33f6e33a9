import type { ComponentType } from 'react';

import { svgIcons } from '@/assets/icons';
import type { PictureProps } from '@/assets/icons/profile/answerPictures';
import type { TextKey } from '@/translations';

export interface ImageChoice {
  value: string;
  label: TextKey;
  activeImage: ComponentType<PictureProps>;
  inactiveImage: ComponentType<PictureProps>;
}

interface Group {
  titleLabel?: TextKey;
  imageList: readonly ImageChoice[];
}

const { profile } = svgIcons;

const toGroup = (
  name: 'carType' | 'pvessType' | 'waterheaterType' | 'boilupType',
  choices: readonly (readonly [value: string, label: TextKey])[],
  titleLabel?: TextKey,
): Group => ({
  titleLabel,
  imageList: choices.map(([value, label], index) => {
    const key = `${name}${index + 1}` as 'carType1';
    return {
      value,
      label,
      activeImage: profile[`${key}_active`],
      inactiveImage: profile[`${key}_inactive`],
    };
  }),
});

/** The possible facilities of a home: stored values, labels and pictures. */
export const config = {
  carTypeButton: toGroup(
    'carType',
    [
      ['ev', 'CarType1'],
      ['hybrid', 'CarType2'],
      ['oil', 'CarType3'],
      ['none', 'CarType4'],
    ],
    'Do you have vehicle',
  ),
  pvessTypeButton: toGroup(
    'pvessType',
    [
      ['pv', 'PvessType1'],
      ['pvess', 'PvessType2'],
      ['ess', 'PvessType3'],
      ['none', 'PvessType4'],
    ],
    'Do you have a solar power generation / storage battery',
  ),
  waterheaterTypeButton: toGroup(
    'waterheaterType',
    [
      ['electric', 'WaterHeater1'],
      ['gas', 'WaterHeater2'],
      ['unknown', 'WaterHeater3'],
    ],
    'Do you have Electric WaterHeater',
  ),
  boilupTypeButton: toGroup('boilupType', [
    ['yes', 'BoilUpType1'],
    ['no', 'BoilUpType2'],
    ['unknown', 'BoilUpType3'],
  ]),
};

/** Only for this water heater, the form asks about additional boiling. */
export const ELECTRIC_WATER_HEATER = config.waterheaterTypeButton.imageList[0]!.value;

export interface Facilities {
  carType?: string | null;
  pvessType?: string | null;
  waterheaterType?: string | null;
  boilupType?: string | null;
}
