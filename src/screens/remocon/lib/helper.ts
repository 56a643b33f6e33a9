import { REMOCON_CONSTANT, type AirTypeId } from '@/store/domain/service/remocon/categories';

import { devType, type Maker } from './makers';
import { presetData, type IrButton, type IrPreset } from './presetData';

const presets = presetData.items.remocon;

/** The kind of appliance that a preset is for. */
export const toDevType = (deviceId = '') =>
  deviceId ? String(Number(deviceId.slice(0, 2))) : undefined;

/** The preset's maker, a hexadecimal number in the id. */
export const toMaker = (deviceId = '') => String(parseInt(deviceId.slice(2, 4), 16));

export const getMakers = (type = ''): readonly Maker[] =>
  Object.hasOwn(devType, type) ? devType[type]!.makers : [];

export const findMaker = (deviceId?: string): Partial<Maker> =>
  getMakers(toDevType(deviceId)).find(({ maker }) => maker === toMaker(deviceId)) ?? {};

/** The models that a member can choose. */
export const getRemocons = (type?: string, makerCode?: string): IrPreset[] =>
  presets.filter(
    ({ header: { devtype, maker, deviceId } }) =>
      devtype === type &&
      maker === makerCode &&
      !(REMOCON_CONSTANT.hideRemocons as readonly string[]).includes(deviceId),
  );

const emptyPreset: Pick<IrPreset, 'signal'> = { signal: { button: [] } };

export const findRemocon = (deviceId?: string): Pick<IrPreset, 'signal'> =>
  presets.find(({ header }) => header.deviceId === deviceId) ?? emptyPreset;

export const toButtons = ({ signal: { button = [] } }: Pick<IrPreset, 'signal'>): IrButton[] =>
  [button].flat();

const emptyButton: IrButton = { code: null };

/** Returns the preset's first button with one of the ids. */
export const findButton = (
  preset: Pick<IrPreset, 'signal'>,
  ids?: string | readonly string[],
): IrButton =>
  toButtons(preset).find(({ id }) => id !== undefined && [ids].flat().includes(id)) ?? emptyButton;

const airTypeIds: Record<AirTypeId, [from: number, to: number][]> = {
  heating: [[98, 112]],
  airConditioning: [[83, 97]],
  ventilation: [
    [113, 145],
    [179, 182],
  ],
  automatic: [[146, 178]],
};

/** The temperatures of one mode, in reverse order. */
export const filterAirTypeButtons = (
  preset: Pick<IrPreset, 'signal'>,
  airType: string,
): IrButton[] => {
  const ranges = Object.hasOwn(airTypeIds, airType) ? airTypeIds[airType as AirTypeId] : [];
  return toButtons(preset)
    .filter(({ id }) => ranges.some(([from, to]) => Number(id) >= from && Number(id) <= to))
    .reverse();
};
