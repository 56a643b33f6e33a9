import { APP_CONSTANT, DEVICE_NAME } from '@/config/constants';

import { CORE_CONSTANT } from '../constant';

const { SETTING } = APP_CONSTANT.DEVICE;

const hubs: readonly string[] = CORE_CONSTANT.DEVICE.ORVEL_MODEL_LIST;

export const isHub = (model = '') => hubs.includes(model);

/** Returns how many sensors and services a hub can have. */
export const getSettingConstant = (model?: string) =>
  SETTING[model as keyof typeof SETTING] ?? SETTING.orvel;

const nameOf = (model?: string): string | undefined =>
  DEVICE_NAME[model as keyof typeof DEVICE_NAME];

/** Returns the name of a hub's model, as a translation key. */
export const toOrvelDeviceName = ({
  model,
  initialModel,
}: { model?: string; initialModel?: string } = {}) =>
  nameOf(model) ?? nameOf(initialModel) ?? DEVICE_NAME.orvel;

export const toDeviceName = ({ model }: { model?: string } = {}) =>
  nameOf(model) ?? DEVICE_NAME.touch;

/** Inserts a colon after every second character. */
export const toMacAddressFormat = (text?: string | null) =>
  (text ?? '').match(/.{1,2}/g)?.join(':') ?? '';

/** Stored addresses may contain capital letters and colons. */
const toPlainAddress = (text?: string | null) => (text ?? '').replaceAll(':', '').toLowerCase();

export const isSameMacAddress = (one?: string | null, other?: string | null) =>
  !!one && toPlainAddress(one) === toPlainAddress(other);
