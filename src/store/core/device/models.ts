import { APP_CONSTANT, DEVICE_NAME } from '@/config/constants';

import { CORE_CONSTANT } from '../constant';

const { SETTING } = APP_CONSTANT.DEVICE;

const hubs: readonly string[] = CORE_CONSTANT.DEVICE.ORVEL_MODEL_LIST;

export const isHub = (model = '') => hubs.includes(model);

/** How much a hub can carry. */
export const getSettingConstant = (model?: string) =>
  SETTING[model as keyof typeof SETTING] ?? SETTING.orvel;

const nameOf = (model?: string): string | undefined =>
  DEVICE_NAME[model as keyof typeof DEVICE_NAME];

/** The name of a hub's kind, as a key of the texts. */
export const toOrvelDeviceName = ({
  model,
  initialModel,
}: { model?: string; initialModel?: string } = {}) =>
  nameOf(model) ?? nameOf(initialModel) ?? DEVICE_NAME.orvel;

export const toDeviceName = ({ model }: { model?: string } = {}) =>
  nameOf(model) ?? DEVICE_NAME.touch;

/** Pairs of digits with colons between them. */
export const toMacAddressFormat = (text?: string | null) =>
  (text ?? '').match(/.{1,2}/g)?.join(':') ?? '';

/** Records may have capitals, and colons between the pairs. */
const toPlainAddress = (text?: string | null) => (text ?? '').replaceAll(':', '').toLowerCase();

export const isSameMacAddress = (one?: string | null, other?: string | null) =>
  !!one && toPlainAddress(one) === toPlainAddress(other);
