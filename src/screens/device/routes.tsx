import type { DeviceRecord } from '@/api/device';
import type { FeatureRoutes, NoParams } from '@/platform/navigation/routes';
import { withBackToTabs } from '@/screens/common/settingRoute';
import { t, tName } from '@/translations';
import { textOf, titled, withHeader } from '@/view/components/route';

import { EditDeviceSetting } from './details/EditDeviceSetting';
import { Device } from './Device';
import { SettingDeviceList } from './list/SettingDeviceList';
import { MappingSetting } from './MappingSetting';
import { SensorMagnetic } from './SensorMagnetic';

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    Device: NoParams;
    /** `externalSignedOut`: the link to another service has just been removed. */
    SettingDeviceList: { externalSignedOut?: boolean };
    MappingSetting: { deviceId: string; screen?: string };
    EditDeviceSetting: { deviceId: string; model: string };
    SensorMagnetic: { device: DeviceRecord };
  }
}

/** The home's devices and their settings. */
export const deviceRoutes: FeatureRoutes = {
  DeviceStack: {
    Device: withBackToTabs(() => Device, 'Add service'),
  },
  SettingStack: {
    SettingDeviceList: withBackToTabs(() => SettingDeviceList, 'Device Info'),
    MappingSetting: withHeader(
      () => MappingSetting,
      (props) => ({
        title: t('Connect the sensor'),
        visibleBackPress: textOf(props, 'screen') !== 'WifiSetting',
      }),
    ),
    EditDeviceSetting: withHeader(
      () => EditDeviceSetting,
      (props) => ({
        title: tName(`Setting ${textOf(props, 'model')}`),
      }),
    ),
    SensorMagnetic: titled(() => SensorMagnetic, 'Magnet open / close operation check'),
  },
};
