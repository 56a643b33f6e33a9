import { useSelector } from 'react-redux';

import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { domain } from '@/store/domain';
import { NORITZ_CONSTANTS } from '@/store/domain/externalService/noritz/constants';
import { useAppDispatch } from '@/store/hooks';

import { ApplianceFrame } from '../ApplianceFrame';
import { isToldOn } from '../told';
import { BathView } from './BathView';
import { toBathHelp } from './toBathHelp';

const selectors = domain.selectors.externalService.noritz_2020;
const actions = domain.actions.externalService.noritz_2020;

const { FLAG, MODE } = NORITZ_CONSTANTS;
const { ON } = FLAG.COMMON;

/** It is told "1" and "2", and tells "1" and "0". */
const toMode = (isOn: boolean) => (isOn ? MODE.COMMON.ON : MODE.COMMON.OFF);
const toFlag = (isOn: boolean) => (isOn ? ON : FLAG.COMMON.OFF);

const toStill = () => ({ autoPouringFlag: toFlag(false), additionalHeatingFlag: toFlag(false) });

export const NoritzBath = (screen: ScreenProps<RouteParams['Noritz_Detail']>) => {
  const dispatch = useAppDispatch();
  const { powerFlag } = useSelector(selectors.getSupplyState);
  const bath = useSelector(selectors.getBathState);
  const { rcOpeFlag } = useSelector(selectors.getAllFunctionState);

  return (
    <ApplianceFrame
      screen={screen}
      serviceId="noritz_2020"
      read={(isOpening) => [
        dispatch(actions.fetchBathDatas.request()),
        ...(isOpening ? [dispatch(actions.fetchAllFunctionState.request())] : []),
      ]}
      help={toBathHelp()}
    >
      <BathView
        isPowerOn={isToldOn(powerFlag, ON)}
        isAutoPouring={isToldOn(bath.autoPouringFlag, ON)}
        isReHeating={isToldOn(bath.additionalHeatingFlag, ON)}
        temperatures={bath.bathTemperature}
        amount={bath.waterAmount}
        canSwitchPower={rcOpeFlag === FLAG.PRESENCE.YES}
        switching={{
          power: (isOn) => ({
            send: (siteId) =>
              dispatch(actions.editRCOperation.request({ siteId, inMode: toMode(isOn) })),
            sent: (siteId) => {
              const change = () => ({ powerFlag: toFlag(isOn) });
              dispatch(actions.saveSupplyState({ siteId, change }));
              // Nothing of it goes on by itself when the power is back.
              if (!isOn) dispatch(actions.saveBathState({ siteId, change: toStill }));
            },
            follow: isOn ? () => dispatch(actions.fetchBathState.request()) : undefined,
          }),
          autoPouring: (isOn) => ({
            send: (siteId) =>
              dispatch(actions.editHeatingBath.request({ siteId, inMode: toMode(isOn) })),
            sent: (siteId) => {
              const change = () => ({
                autoPouringFlag: toFlag(isOn),
                additionalHeatingFlag: toFlag(false),
              });
              dispatch(actions.saveBathState({ siteId, change }));
            },
          }),
          reHeating: (isOn) => ({
            send: (siteId) =>
              dispatch(actions.editReHeatingBath.request({ siteId, inMode: toMode(isOn) })),
            sent: (siteId) => {
              const change = () => ({
                additionalHeatingFlag: toFlag(isOn),
                autoPouringFlag: toFlag(false),
              });
              dispatch(actions.saveBathState({ siteId, change }));
            },
          }),
        }}
      />
    </ApplianceFrame>
  );
};
