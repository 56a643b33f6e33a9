import type { IconKey } from '@/assets/icons';
import ratocPicture from '@/assets/images/device/product_ratoc.svg';
import sensorPicture from '@/assets/images/device/product_sensor_package.svg';
import starterKitPicture from '@/assets/images/device/product_starterkit_package.svg';
import type { TextKey } from '@/translations';
import { hp } from '@/view/sizes';

export interface DevicePackage {
  id: string;
  model: string;
  name: TextKey;
  label: TextKey;
  title?: TextKey;
  desc?: TextKey;
  showName?: TextKey;
  icon?: IconKey;
  iconProps?: { height: number; width: number; useSvgCss: true };
  image?: number;
}

const toIconProps = (height: number, width: number) =>
  ({ height: hp(height), width: hp(width), useSvgCss: true }) as const;

/** The kits that a member can register. Texts are translation keys. */
export const PACKAGE = {
  GAS_ALARM: {
    id: 'GAS_ALARM',
    name: 'Gas Alarm',
    label: 'Gas Alarm',
    icon: 'gasAlarmFront',
    model: 'gasalarm',
  },
  STARTER_KIT: {
    id: 'STARTER_KIT',
    name: 'Starter Kit',
    label: 'ORVEL Starter Kit',
    image: starterKitPicture,
    model: 'orvel',
  },
  ORVEL_CELLULAR_M: {
    id: 'ORVEL_CELLULAR_M',
    name: 'ORVEL Cellular',
    label: 'ORVEL Cellular Kit(M)',
    title: 'Product registration',
    icon: 'cellularPlain',
    iconProps: toIconProps(15.11, 8.69),
    showName: 'ORVEL HUB',
    model: 'orvelm',
  },
  ORVEL_CELLULAR_3: {
    id: 'ORVEL_CELLULAR_3',
    name: 'ORVEL Cellular(3)',
    label: 'ORVEL Cellular Kit(3)',
    title: 'Product registration',
    icon: 'cellularPlain',
    iconProps: toIconProps(15.11, 8.69),
    showName: 'ORVEL HUB',
    model: 'orvel3',
  },
  SENSOR: {
    id: 'SENSOR',
    name: 'ORVEL Sensor',
    label: 'ORVEL Sensor Kit',
    image: sensorPicture,
    model: 'touch',
  },
  CO2: {
    id: 'CO2',
    name: 'ORVEL Co2 Sensor',
    label: 'ORVEL CO2 Sensor Kit',
    title: 'Product registration',
    desc: '* Orvel hub cellular model is required for use.',
    icon: 'co2Plain',
    iconProps: toIconProps(15.11, 6.82),
    showName: 'ORVEL SENSOR',
    model: 'co2',
  },
  CONTROL_DEVICE: {
    id: 'CONTROL_DEVICE',
    name: 'Smart Remote Controller',
    label: 'Smart Remote Controller',
    desc: 'Home appliance remote control body (RS-WFI REX 4 or 3) is necessary to use.',
    image: ratocPicture,
    model: 'ratoc',
  },
} as const satisfies Record<string, DevicePackage>;
