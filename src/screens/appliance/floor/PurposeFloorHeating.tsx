import { useSelector } from 'react-redux';

import type { ScreenProps } from '@/platform/navigation/routes';
import { domain } from '@/store/domain';
import { PURPOSE_CONSTANTS } from '@/store/domain/externalService/purpose/constants';
import { floorSwitches } from '@/store/domain/externalService/purpose/floorAir';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';

import { toFlag } from '../reportedValues';
import { FloorHeating } from './FloorHeating';

const { getFloorAirDatas } = domain.selectors.externalService.purpose_2020;
const action = domain.actions.externalService.purpose_2020;
const { OPERATION, FLAG } = PURPOSE_CONSTANTS;

export const PurposeFloorHeating = (screen: ScreenProps) => {
  const dispatch = useAppDispatch();
  const floorAirDatas = useSelector(getFloorAirDatas);
  return (
    <FloorHeating
      screen={screen}
      serviceId="purpose_2020"
      read={() => [dispatch(action.fetchFunctionInfo.request())]}
      floorAirDatas={floorAirDatas}
      operate={(siteId, { code }, isOn) => {
        const operation = isOn ? OPERATION.ON : OPERATION.OFF;
        return dispatch(action.putFunctionOperation.request({ siteId, funcid: code, operation }));
      }}
      save={(siteId, floor, isOn) => {
        const flag = toFlag(isOn, FLAG.COMMON.ON, FLAG.COMMON.OFF);
        const field = floorSwitches[floorAirDatas.indexOf(floor)]!;
        dispatch(action.saveFunctionInfo({ siteId, change: () => ({ [field]: flag }) }));
      }}
      hint={t('It may take up to 1 minute before the actual operation.')}
    />
  );
};
