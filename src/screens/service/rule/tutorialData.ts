import goOutIn from '@/assets/images/service/iot/image_iot_goout-manual-1.svg';
import goOutInGasAlarm from '@/assets/images/service/iot/image_iot_goout-manual-1_gas-alarm.svg';
import goOutOut from '@/assets/images/service/iot/image_iot_goout-manual-2.svg';
import goOutOutGasAlarm from '@/assets/images/service/iot/image_iot_goout-manual-2_gas-alarm.svg';
import heatstroke from '@/assets/images/service/iot/image_iot_heatstroke-manual.svg';
import heatstrokeGasAlarm from '@/assets/images/service/iot/image_iot_heatstroke-manual_gas-alarm.svg';
import life from '@/assets/images/service/iot/image_iot_life-manual.svg';
import lifeGasAlarm from '@/assets/images/service/iot/image_iot_life-manual_gas-alarm.svg';
import magnetic from '@/assets/images/service/iot/image_iot_magnetic-manual.svg';
import security from '@/assets/images/service/iot/image_iot_security-manual.svg';
import securityGasAlarm from '@/assets/images/service/iot/image_iot_security-manual_gas-alarm.svg';
import ventilationMatrix from '@/assets/images/service/iot/image_iot_ventilation_matrix.svg';
import ventilation from '@/assets/images/service/iot/image_iot_ventilation_tutorial.svg';
import { DEVICE_NAME } from '@/config/constants';
import { CORE_CONSTANT } from '@/store/core/constant';
import { tName } from '@/translations';

const { MODEL } = CORE_CONSTANT.DEVICE;

/** One picture, or two by their place in the tutorial. */
export type ManualImage = number | Record<string, number>;

/** By the model of the hub, and by the id of the service's template. */
const TUTORIAL_IMAGES: Record<string, Record<string, ManualImage>> = {
  [MODEL.ORVEL]: {
    kanni001: security,
    seika004: life,
    nechu005: heatstroke,
    zaita003: { in: goOutIn, out: goOutOut },
  },
  [MODEL.GAS_ALARM]: {
    kanni001: securityGasAlarm,
    seika004: lifeGasAlarm,
    nechu005: heatstrokeGasAlarm,
    zaita003: { in: goOutInGasAlarm, out: goOutOutGasAlarm },
  },
  [MODEL.ORVEL_3]: { kanki006: { top: ventilation, bottom: ventilationMatrix } },
};

interface TutorialKey {
  /** The id of the service's template. */
  key: string;
  /** The hub of the service. */
  device?: { model?: string };
  /** The model of the member's first device. */
  initialModel?: string;
}

/** The hub's name in a tutorial, and the pictures. */
export const toTutorialData = ({ key, device, initialModel }: TutorialKey) => {
  const model = device?.model ?? initialModel ?? '';
  const name = Object.hasOwn(DEVICE_NAME, model)
    ? DEVICE_NAME[model as keyof typeof DEVICE_NAME]
    : 'Target device';
  const images = TUTORIAL_IMAGES[model] ?? TUTORIAL_IMAGES[MODEL.ORVEL]!;
  return { name: tName(name), images: { manualImage: images[key], magnetic } };
};
