import { DEVICE_NAME } from '@/config/constants';

type Fields = Record<string, unknown>;

/** Takes white space off both ends of every text of a form. The record itself is changed. */
export const convertData = <Data extends object>(data: Data): Data => {
  const fields = data as Fields;
  for (const [key, value] of Object.entries(fields)) {
    if (typeof value === 'string') fields[key] = value.trim();
  }
  return data;
};

const parseJson = (text: string | null | undefined): unknown => {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return undefined;
  }
};

export const parseJsonToArray = <Item>(text?: string | null): Item[] => {
  const value = parseJson(text);
  return Array.isArray(value) ? value : [];
};

export const parseJsonToObject = (text?: string | null): Fields => {
  const value = parseJson(text);
  return typeof value === 'object' && value && !Array.isArray(value) ? (value as Fields) : {};
};

export const toButtonDatas = <Button, Handler>(
  buttons: readonly Button[] | null | undefined,
  onPress: Handler,
) => (buttons ?? []).map((button) => ({ button, onPress }));

/** Pairs of digits with colons between them. */
export const toMacAddressFormat = (text?: string | null) =>
  (text ?? '').match(/.{1,2}/g)?.join(':') ?? '';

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

const isMissing = (value: unknown) => value === null || value === undefined || value === '';

/** Whether the questions about the home still miss an answer that is needed. */
export const checkDisabledRegister = (
  carType: unknown,
  waterheaterType: unknown,
  boilupType: unknown,
  pvessType: unknown,
  isElectricWaterHeater: boolean,
) =>
  [carType, waterheaterType, pvessType, ...(isElectricWaterHeater ? [boilupType] : [])].some(
    isMissing,
  );
