import type { PurposeFunctionInfo } from '@/api/purpose';
import { t } from '@/translations';

import type { FloorAirRow } from '../appliance/floorAir';
import { toOwnName } from '../appliance/ownName';
import { PURPOSE_CONSTANTS } from './constants';

interface Known {
  functionInfo: PurposeFunctionInfo;
  floorHeatingName: string[];
}

const { FLOOR_AIR, FUNCTION_ID } = PURPOSE_CONSTANTS;

type FloorAirNum = `0${1 | 2 | 3 | 4 | 5 | 6}`;

export const toFloorAirNum = (index: number) => `0${index + 1}` as FloorAirNum;

/** The fields that say which floors are on. */
export const floorSwitches = Array.from(
  { length: FLOOR_AIR.MAX_COUNT },
  (_, index) => `f_heat_sw${toFloorAirNum(index)}` as const,
);

/** Returns the floors' names: a number until the member gives a floor a name. */
export const toFloorNames = (floorHeatingName: string[]) =>
  Array.from(
    { length: FLOOR_AIR.MAX_COUNT },
    (_, index) => toOwnName(floorHeatingName[index]) || `${t('Floor heating')}${index + 1}`,
  );

/** A row for each floor that the heater could have. */
export const toFloorAirDatas = ({ functionInfo, floorHeatingName }: Known): FloorAirRow[] =>
  toFloorNames(floorHeatingName).map((name, index) => {
    const num = toFloorAirNum(index);
    return {
      code: FUNCTION_ID[`FLOOR_AIR_${num}`],
      name,
      state: functionInfo[`f_heat_sw${num}`],
      temperature: functionInfo[`f_heat_temp${num}`],
      flag: functionInfo[`floor_flag${num}`],
    };
  });
