import type { ComponentType } from 'react';

import { useHardwareBack } from '@/platform/hardwareBack';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import type { PACKAGE } from '@/screens/common/devicePackages';
import { ThemeView } from '@/view/components/uiComponents';

import { Cellular3Guide, CellularMGuide, Co2Guide } from './PictureGuide';
import {
  ControlDeviceGuide,
  GasAlarmGuide,
  SensorKitGuide,
  StarterKitGuide,
  type GuideProps,
} from './StepGuide';

const guides: Partial<Record<string, ComponentType<GuideProps>>> = {
  ORVEL_CELLULAR_M: CellularMGuide,
  ORVEL_CELLULAR_3: Cellular3Guide,
  CO2: Co2Guide,
  STARTER_KIT: StarterKitGuide,
  SENSOR: SensorKitGuide,
  CONTROL_DEVICE: ControlDeviceGuide,
  GAS_ALARM: GasAlarmGuide,
} satisfies { [Pack in keyof typeof PACKAGE]: ComponentType<GuideProps> };

/** The guide for a kit, before the search for its first device. */
export const InitialSetting = ({ route }: ScreenProps<RouteParams['InitialSetting']>) => {
  const { pack = '', isInit = false, wifiDeviceId = '' } = route.params ?? {};
  const Guide = Object.hasOwn(guides, pack) ? guides[pack] : undefined;
  return (
    <ThemeView>
      {isInit ? <BlockedBack /> : null}
      {Guide ? <Guide isInit={isInit} wifiDeviceId={wifiDeviceId} /> : null}
    </ThemeView>
  );
};

/** Disables the back key: no screen is behind the first guide. */
const BlockedBack = () => {
  useHardwareBack();
  return null;
};
