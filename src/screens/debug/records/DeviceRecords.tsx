import isSame from 'fast-deep-equal';
import { useSelector } from 'react-redux';

import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';

import { RecordTree } from './RecordTree';

const { data, device } = core.selectors;

/** What the app knows of a hub. */
export const OrvelDebugScreen = ({ route }: ScreenProps<RouteParams['OrvelDebug']>) => {
  const { deviceId = '' } = route.params ?? {};
  const record = useSelector(
    (state: AppState) => ({ device: device.getDevice(state, { deviceId }) }),
    isSame,
  );
  return <RecordTree record={record} />;
};

/** What the app knows of a sensor, with all that it has measured. */
export const TouchDebugScreen = ({ route }: ScreenProps<RouteParams['TouchDebug']>) => {
  const { deviceId = '' } = route.params ?? {};
  const record = useSelector((state: AppState) => {
    const props = { deviceId };
    return {
      device: device.getDevice(state, props),
      lastData: data.getLastDataByType(state, props),
      data: data.getDataByType(state, props),
      hwData: data.getHwDataByType(state, props),
    };
  }, isSame);
  return <RecordTree record={record} />;
};
