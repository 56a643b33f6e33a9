import { createSelector } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import { ScrollView } from 'react-native';
import { useSelector } from 'react-redux';

import picture from '@/assets/images/service/iot/image_iot_gasalarm.svg';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { core } from '@/store/core';
import { CORE_CONSTANT } from '@/store/core/constant';
import { ThemeView } from '@/view/components/uiComponents';

import { SensorDayChart } from './SensorDayChart';
import { dayScreen, ServicePicture } from './ServicePicture';
import { useDayData } from './useDayData';

/** A home has one gas alarm, whichever card was touched. */
export const getGasAlarm = createSelector(core.selectors.device.getDeviceList, (devices) =>
  devices.find(({ model }) => model === CORE_CONSTANT.DEVICE.MODEL.GAS_ALARM),
);

/** A day of the gas alarm. */
export const GasAlarmDetail = ({ route }: ScreenProps<RouteParams['GasAlarm_Detail']>) => {
  const { deviceId } = route.params?.item ?? {};
  const day = useDayData(deviceId ? [deviceId] : []);
  const id = useSelector((state: Parameters<typeof getGasAlarm>[0]) => getGasAlarm(state)?.id);
  const sensorIds = useMemo(() => (id ? [id] : []), [id]);
  return (
    <ThemeView>
      <ScrollView contentContainerStyle={dayScreen.content}>
        <ServicePicture source={picture} />
        <SensorDayChart sensorIds={sensorIds} {...day} />
      </ScrollView>
    </ThemeView>
  );
};
