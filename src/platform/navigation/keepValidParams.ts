import type { HeaderHandlers, RouteName, RouteParams } from './routes';

type Fields = Record<string, unknown>;

/**
 * Returns the parameters from a notification, a link or a server, without those whose type is wrong
 * for their name. Functions are never accepted.
 */
export const keepValidParams = (given: unknown): Fields =>
  isOfKind('object', given) ? toKnown(given as Fields, kinds) : {};

const toKnown = (record: Fields, known: Record<string, string>): Fields =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([name, value]) => isOfKind(Object.hasOwn(known, name) && known[name], value))
      .map(([name, value]) => [name, toInner(value)]),
  );

const toInner = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.filter((item) => isOfKind(false, item)).map(toInner);
  return typeof value === 'object' ? toKnown(value as Fields, innerKinds) : value;
};

const isOfKind = (kind: string | false | undefined, value: unknown) => {
  if (value === null || typeof value === 'function') return false;
  return !kind || kind === (Array.isArray(value) ? 'list' : typeof value);
};

const all = <Kind extends string, Name extends string>(kind: Kind, ...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, kind])) as Record<Name, Kind>;

/** The type of each parameter in all routes. The compiler reports missing names. */
const kinds = {
  ...all('string', 'title', 'label', 'header', 'type', 'model', 'mode', 'screen', 'pack'),
  ...all('string', 'siteId', 'deviceId', 'wifiDeviceId', 'orvelId', 'ssid', 'ruleId', 'tagId'),
  ...all('string', 'serviceId', 'serviceName', 'giftId', 'shopId', 'couponId'),
  ...all('string', 'nickname', 'gender', 'birthYear', 'birthMonth', 'occupation'),
  ...all('string', 'housingForm', 'householdType'),
  ...all('number', 'step', 'endStep', 'rssi', 'selectedBill'),
  ...all(
    'boolean',
    'isInit',
    'isServiceFlow',
    'isFromGasAlarm',
    'isFromGuide',
    'isFromPad',
    'fromAddParentDevice',
  ),
  ...all('boolean', 'fromService', 'reSignIn', 'externalSignedOut', 'switchingEnv'),
  ...all('boolean', 'visibleBackPress', 'hideHelpButton'),
  ...all('object', 'item', 'ruleItem', 'category', 'remocon', 'webViewProps'),
  ...all('object', 'device', 'targetDevice', 'orvel', 'sensor', 'sensorMap'),
  ...all('object', 'address', 'siteImage', 'former', 'chosen'),
  ...all('function', 'toUri', 'handlerBackPress', 'keepChoice'),
  ...all('function', 'onBackPress', 'onHelpPress', 'onRefresh', 'onSetting'),
  // Fields of the server's content that are no route parameters.
  ...all('string', 'actionUrl', 'actionDisplayId', 'popupId'),
  ...all('object', 'actionUrlData', 'actionDisplayData', 'card'),
} satisfies Kinds;

/** The types of nested fields. `category` isn't checked: a remote's category is a string. */
const { category: _, ...others } = kinds;
const innerKinds = {
  ...others,
  ...all('string', 'id', 'name', 'desc', 'icon', 'uri', 'hash', 'campaignType', 'templateId'),
  ...all('string', 'drDemandId', 'subject', 'body', 'annotation', 'thumbnail', 'target'),
  ...all('object', 'contents', 'source'),
  ...all('list', 'actionPage', 'files'),
};

type Kinds = { [Name in NameIn<Params>]: KindOf<ValueIn<Params, Name>> };
type Params = { [Name in RouteName]: RouteParams[Name] }[RouteName] | HeaderHandlers;
type NameIn<Part> = Part extends unknown ? (string extends keyof Part ? never : keyof Part) : never;
type ValueIn<Part, Name> = Part extends unknown
  ? Name extends keyof Part
    ? NonNullable<Part[Name]>
    : never
  : never;
type KindOf<Value> = [Value] extends [number]
  ? 'number'
  : [Value] extends [string | number]
    ? 'string'
    : [Value] extends [boolean]
      ? 'boolean'
      : [Value] extends [(...given: never[]) => unknown]
        ? 'function'
        : [Value] extends [readonly unknown[]]
          ? 'list'
          : 'object';
