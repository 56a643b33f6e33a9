import type { TextKey } from '@/translations';

interface LinkingTexts {
  id: string;
  label: string;
  title?: TextKey;
  desc: readonly TextKey[];
}

const LINK_HEATER =
  'By linking, you can operate your home water heater from the Orvel app. When registration is completed with the dedicated application, it will be possible to link.';

/** The services that a home can be linked to, as the app describes them. Texts are keys. */
export const EXTERNAL_SERVICES = {
  enertalk: {
    id: 'enertalk',
    label: 'enertalk',
    desc: [
      'By linking, you can check the amount of electricity used at home with the Orvel app. Once you have purchased the EneTalk main unit and completed registration with the dedicated app, you will be able to collaborate.',
    ],
  },
  noritz_2020: {
    id: 'noritz_2020',
    label: 'noritz_2020',
    desc: [LINK_HEATER, 'Compatible models Noritz wireless LAN compatible remote control'],
  },
  purpose_2020: {
    id: 'purpose_2020',
    label: 'purpose_2020',
    desc: [
      LINK_HEATER,
      'Compatible models Wireless LAN compatible remote controller made by Purpose (900 series)',
    ],
  },
  sony_mfl: {
    id: 'sony_mfl',
    label: 'sony_mfl',
    desc: [
      'By linking, you can operate your home lighting and home appliances from the Orvel app. When registration is completed with the dedicated app, you will be able to collaborate.',
      'Compatible models SONY multifunction light',
    ],
  },
  tamsen_energy: {
    id: 'tamsen_energy',
    label: 'tamsen_energy',
    title: 'Electric service usage settings',
    desc: [
      'By linking, you will be able to check the amount of electricity used this month and the point acquisition status of the power saving challenge with the Orvel app.',
    ],
  },
} as const satisfies Record<string, LinkingTexts>;
