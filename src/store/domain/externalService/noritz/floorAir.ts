import type { NoritzAllFunctionState, NoritzFloorAirState } from '@/api/noritz';

import type { FloorAirRow } from '../appliance/floorAir';
import { toOwnName } from '../appliance/ownName';
import { NORITZ_CONSTANTS } from './constants';

interface Known {
  floorAir: NoritzFloorAirState;
  allFunction: NoritzAllFunctionState;
  floorHeatingName: string[];
}

const names: Partial<Record<string, string>> = NORITZ_CONSTANTS.FLOOR_AIR.CODE_LIST;

/** Returns the floors in the machine's order, which their states and names have too. */
export const toFloorAirDatas = ({
  floorAir,
  allFunction,
  floorHeatingName,
}: Known): FloorAirRow[] =>
  (allFunction.floorAirCode ?? []).map((code, index) => ({
    code,
    name: toOwnName(floorHeatingName[index]) || (names[code] ?? ''),
    state: floorAir.floorAirStatus?.[index],
    temperature: floorAir.floorAirTemperature?.[index],
    flag: allFunction.floorAirFlag?.[index],
  }));

/** Returns the states with a new one for this floor. */
export const toFloorAirStatus = ({
  floorAirStatus = [],
  flag,
  index,
}: Pick<NoritzFloorAirState, 'floorAirStatus'> & { flag?: string; index: number }) =>
  Object.assign([...floorAirStatus], { [index]: flag });
