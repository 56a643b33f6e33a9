import { useSelector } from 'react-redux';

import type { PurposeFunctionInfo } from '@/api/purpose';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { domain } from '@/store/domain';
import { PURPOSE_CONSTANTS } from '@/store/domain/externalService/purpose/constants';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';

import { ApplianceFrame } from '../ApplianceFrame';
import { isToldOn } from '../told';
import { BathView } from './BathView';
import { toBathHelp } from './toBathHelp';

const { getFunctionInfo } = domain.selectors.externalService.purpose_2020;
const actions = domain.actions.externalService.purpose_2020;

const { STATE, FUNCTION_ID, OPERATION } = PURPOSE_CONSTANTS;
const { BATH_AUTO } = STATE;
const { ON, OFF } = STATE.COMMON;
/** A bath that cools down is heated again by itself. */
const KEEPS_WARM = [BATH_AUTO.KEEPING, BATH_AUTO.RE_HEATING];

export const PurposeBath = (screen: ScreenProps<RouteParams['Purpose_Detail']>) => {
  const dispatch = useAppDispatch();
  const info = useSelector(getFunctionInfo);

  /** It is told "1" and "0", and tells "01" and "00". */
  const toSwitching =
    (funcid: string, toExpected: (isOn: boolean) => PurposeFunctionInfo) => (isOn: boolean) => ({
      send: (siteId: string) => {
        const operation = isOn ? OPERATION.ON : OPERATION.OFF;
        return dispatch(actions.putFunctionOperation.request({ siteId, funcid, operation }));
      },
      sent: (siteId: string) =>
        dispatch(actions.saveFunctionInfo({ siteId, change: () => toExpected(isOn) })),
    });

  return (
    <ApplianceFrame
      screen={screen}
      serviceId="purpose_2020"
      read={() => [dispatch(actions.fetchFunctionInfo.request())]}
      help={toBathHelp()}
    >
      <BathView
        isPowerOn={isToldOn(info.operating_sw, ON)}
        isAutoPouring={isToldOn(info.bath_auto_state, BATH_AUTO.HOT_WATER)}
        isReHeating={isToldOn(info.bath_add_firing, ON)}
        isKeptWarm={KEEPS_WARM.some((state) => state === info.bath_auto_state)}
        temperatures={info.bath_temp}
        amount={info.bath_level}
        switching={{
          power: toSwitching(FUNCTION_ID.OPERATION_SWITCH, (isOn) =>
            isOn
              ? { operating_sw: ON }
              : // Nothing of it goes on by itself when the power is back.
                { operating_sw: OFF, bath_auto_state: BATH_AUTO.OFF, bath_add_firing: OFF },
          ),
          autoPouring: toSwitching(FUNCTION_ID.AUTO_POURING, (isOn) =>
            isOn
              ? { bath_auto_state: BATH_AUTO.HOT_WATER, bath_add_firing: OFF }
              : { bath_auto_state: BATH_AUTO.OFF },
          ),
          reHeating: toSwitching(FUNCTION_ID.RE_HEATING, (isOn) => ({
            bath_add_firing: isOn ? ON : OFF,
            bath_auto_state: BATH_AUTO.OFF,
          })),
        }}
        notice={t('It may take up to 1 minute before the actual operation.')}
      />
    </ApplianceFrame>
  );
};
