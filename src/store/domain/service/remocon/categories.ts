import { remoconIcons } from '@/assets/icons/remoconIcons';
import type { TextKey } from '@/translations';

export const REMOCON_CONSTANT = {
  /** The attributes of the maker's account that list its controllers. */
  MAC_ADDRESS_KEY: 'custom:mac',
  MAC_ADDRESS_NAME_KEY: 'custom:devicename',
  type: { tv: 'tv', aircon: 'aircon', light: 'light' },
  devtype: { tv: '0', aircon: '2', light: '3' },
  MAKER: { SONY: '1' },
  button: {
    tv: {
      power: '0',
      inputSwitch: '17',
      channelUp: '18',
      channelDown: '19',
      volumeUp: '20',
      volumeDown: '21',
    },
    aircon: { power: '82' },
    light: { on: ['74', '73', '183', '78'], off: ['81', '183', '78'] },
  },
  hideRemocons: ['0210000D'],
} as const;

export type RemoconCategory = keyof typeof REMOCON_CONSTANT.type;

interface CategoryData {
  id: RemoconCategory;
  category: RemoconCategory;
  icon: string;
  title: TextKey;
  desc: TextKey;
}

const toCategory = (id: RemoconCategory, title: TextKey): CategoryData => ({
  id,
  category: id,
  title,
  icon: remoconIcons[id],
  desc: 'Enter the name, select the name of the home appliance maker, and the name of the model, and finally confirm that the remocon is working properly.',
});

/** The appliances that a remote in the app can control. */
export const remoconList: readonly CategoryData[] = [
  toCategory('light', 'Light'),
  toCategory('aircon', 'Aircon'),
  toCategory('tv', 'TV'),
];

const unknown: Partial<CategoryData> = {};

export const findRemoconData = (category?: string): Partial<CategoryData> =>
  remoconList.find(({ id }) => id === category) ?? unknown;

/** The modes of an air conditioner. The first one is the default. */
export const AIR_TYPE = [
  { id: 'heating', label: 'Heating' },
  { id: 'airConditioning', label: 'Air conditioning' },
  { id: 'ventilation', label: 'Dehumidification' },
  { id: 'automatic', label: 'Auto' },
] as const satisfies readonly { id: string; label: TextKey }[];

export type AirTypeId = (typeof AIR_TYPE)[number]['id'];
