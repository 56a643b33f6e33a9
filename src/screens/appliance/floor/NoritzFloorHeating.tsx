import { useSelector } from 'react-redux';

import type { ScreenProps } from '@/platform/navigation/routes';
import { domain } from '@/store/domain';
import { NORITZ_CONSTANTS } from '@/store/domain/externalService/noritz/constants';
import { toFloorAirStatus } from '@/store/domain/externalService/noritz/floorAir';
import { useAppDispatch } from '@/store/hooks';

import { toFlag } from '../reportedValues';
import { FloorHeating } from './FloorHeating';

const { getFloorAirDatas } = domain.selectors.externalService.noritz_2020;
const action = domain.actions.externalService.noritz_2020;
const { MODE, FLAG } = NORITZ_CONSTANTS;

export const NoritzFloorHeating = (screen: ScreenProps) => {
  const dispatch = useAppDispatch();
  const floorAirDatas = useSelector(getFloorAirDatas);
  return (
    <FloorHeating
      screen={screen}
      serviceId="noritz_2020"
      // The list of floors is loaded only once.
      read={(isOpening) => [
        ...(isOpening ? [dispatch(action.fetchAllFunctionState.request())] : []),
        dispatch(action.fetchFloorAirState.request()),
      ]}
      floorAirDatas={floorAirDatas}
      operate={(siteId, { code }, isOn) => {
        const inMode = isOn ? MODE.FLOOR_AIR.ON : MODE.FLOOR_AIR.OFF;
        return dispatch(action.editFloorAir.request({ siteId, inMode, inFloorAirCode: code }));
      }}
      save={(siteId, floor, isOn) => {
        const flag = toFlag(isOn, FLAG.COMMON.ON, FLAG.COMMON.OFF);
        const index = floorAirDatas.indexOf(floor);
        dispatch(
          action.saveFloorAirState({
            siteId,
            change: ({ floorAirStatus }) => ({
              floorAirStatus: toFloorAirStatus({ floorAirStatus, flag, index }),
            }),
          }),
        );
      }}
    />
  );
};
