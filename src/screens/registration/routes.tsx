import type { DeviceRecord } from '@/api/device';
import { DEVICE_NAME } from '@/config/constants';
import { NavigationService } from '@/platform/navigation';
import type { FeatureRoutes, RouteDefinition, ScreenProps } from '@/platform/navigation/routes';
import { t, tName, type TextKey } from '@/translations';
import { textOf, titled, withHeader } from '@/view/components/route';

import { AddDevice } from './AddDevice';
import { SensorFinder } from './co2/SensorFinder';
import { DeviceSetting } from './DeviceSetting';
import { AddDeviceList } from './guides/AddDeviceList';
import { InitialSetting } from './guides/InitialSetting';
import { Orvel3Setting, OrvelMSetting } from './hub/CellularSetting';
import { WifiSelector } from './hub/WifiSelector';
import { WifiSetting } from './hub/WifiSetting';
import type { ScannedDevice } from './search/useDeviceSearch';
import { Co2Selector } from './sensors/Co2Selector';

/** The step of the guide in which the registration was opened. */
interface InGuide {
  title?: string;
  model?: string;
  isInit?: boolean;
  step?: number;
  endStep?: number;
}

/** For the registration of a hub. */
export interface HubParams extends InGuide {
  mode?: string;
  /** The device that the search has found. */
  device?: ScannedDevice;
  deviceId?: string;
  ssid?: string;
  rssi?: number;
  /** For testers: the hub moves to another environment. */
  switchingEnv?: boolean;
}

/** For a hub of the home that is set up again. */
export interface ResetParams extends HubParams {
  targetDevice?: DeviceRecord;
}

/** For the registration of a sensor and its service. */
export interface SensorParams extends InGuide {
  /** The hub to which the sensor will belong. */
  orvelId?: string;
  ruleItem?: object;
  isServiceFlow?: boolean;
}

declare module '@/platform/navigation/routes' {
  interface RouteParams {
    AddDeviceList: HubParams;
    InitialSetting: {
      pack: string;
      isInit?: boolean;
      wifiDeviceId?: string;
      isFromGasAlarm?: boolean;
    };
    AddDevice: HubParams & SensorParams;
    WifiSelector: HubParams;
    WifiSetting: HubParams;
    OrvelMSetting: HubParams;
    Orvel3Setting: HubParams;
    Co2Selector: {
      title?: string;
      model?: string;
      isInit?: boolean;
      orvel?: Partial<DeviceRecord>;
      /** The sensors that were found, by their Bluetooth ids. */
      sensorMap?: Record<string, ScannedDevice>;
      type?: string;
      item?: object;
    };
    DeviceSetting: HubParams;
    WifiResetting: ResetParams;
    SettingStack_AddDevice: ResetParams;
    SettingStack_WifiSelector: ResetParams;
    SettingStack_WifiSetting: ResetParams;
    SettingStack_OrvelMSetting: ResetParams;
    SettingStack_Orvel3Setting: ResetParams;
    SettingStack_SensorFinder: { device: DeviceRecord };
    ServiceStack_AddDevice: HubParams & SensorParams;
    SensorFinder: { device: DeviceRecord };
  }
}

type Props = ScreenProps<HubParams>;

const toDeviceName = (props: Props) =>
  tName(DEVICE_NAME[textOf(props, 'model') as keyof typeof DEVICE_NAME]);

const toDeviceTitle =
  (key: 'Registration Device' | 'Device name registration') => (props: Props) =>
    props.route.params?.switchingEnv
      ? t('Development (switching environment)')
      : t(key, { device: toDeviceName(props) });

const toSearchTitle = toDeviceTitle('Registration Device');

/** The title is the parameter `title`, or else the page's own. */
const named = (
  toTitle: ((props: Props) => string) | undefined,
  getComponent: RouteDefinition<HubParams>['getComponent'],
) =>
  withHeader(getComponent, (props) => ({
    title: tName(textOf(props, 'title')) || (toTitle?.(props) ?? ''),
  }));
const always = (title: TextKey) => () => t(title);

/** Adds a hub or a sensor to the home, or sets it up again. */
export const registrationRoutes: FeatureRoutes = {
  DeviceStack: {
    AddDeviceList: {
      ...named(always('Product registration'), () => AddDeviceList),
      needs: 'create',
    },
    InitialSetting: { ...titled(() => InitialSetting, 'Product registration'), needs: 'create' },
    AddDevice: { ...named(toSearchTitle, () => AddDevice), needs: 'create' },
    WifiSelector: named(always('Wi-Fi select'), () => WifiSelector),
    WifiSetting: named(always('Wi-Fi setting'), () => WifiSetting),
    OrvelMSetting: named(toSearchTitle, () => OrvelMSetting),
    Orvel3Setting: named(toSearchTitle, () => Orvel3Setting),
    Co2Selector: withHeader(
      () => Co2Selector,
      (props) => ({ title: tName(textOf(props, 'title')) || toSearchTitle(props) }),
    ),
  },
  SettingStack: {
    DeviceSetting: {
      ...withHeader(
        () => DeviceSetting,
        (props) => ({
          title: toDeviceTitle('Device name registration')(props),
          backPress: () => void NavigationService.navigate('SettingDeviceList'),
        }),
      ),
      needs: 'create',
    },
    WifiResetting: { ...titled(() => AddDevice, 'Wi-Fi resetting'), needs: 'update' },
    SettingStack_AddDevice: { ...named(undefined, () => AddDevice), needs: 'update' },
    SettingStack_WifiSelector: titled(() => WifiSelector, 'Wi-Fi select'),
    SettingStack_WifiSetting: titled(() => WifiSetting, 'Wi-Fi setting'),
    SettingStack_OrvelMSetting: named(undefined, () => OrvelMSetting),
    SettingStack_Orvel3Setting: named(undefined, () => Orvel3Setting),
    SettingStack_SensorFinder: titled(() => SensorFinder, 'Device status check'),
  },
  ServiceStack: {
    ServiceStack_AddDevice: {
      ...withHeader(
        () => AddDevice,
        (props) => ({
          title: toSearchTitle(props),
        }),
      ),
      needs: 'create',
    },
    SensorFinder: titled(() => SensorFinder, 'Device status check'),
  },
};
