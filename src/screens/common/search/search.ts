import { APP_CONSTANT, DIALOG } from '@/config/constants';
import { bleManager } from '@/platform/bluetooth/bleManager';
import { toLocalName } from '@/platform/bluetooth/bleUtils';
import { checkBleState } from '@/platform/bluetooth/checkBleState';
import type { Peripheral } from '@/platform/bluetooth/types';
import { linkOpener } from '@/platform/linking';
import { NavigationService } from '@/platform/navigation';
import { toPermissionAlert } from '@/platform/permissions/alerts';
import { permissionChecks } from '@/platform/permissions/checks';
import { t } from '@/translations';
import type { ProgressBarHandle } from '@/view/components/formComponents';
import type { Ask, Notice, Question } from '@/view/screen/useAsk';

const { FIRST, SECOND, RETRY } = APP_CONSTANT.DEVICE.SCAN_TIME;

/** A device that has called out, with what its seeker knows of it by now. */
export interface ScannedDevice extends Peripheral {
  localName: string;
  /** Seconds since 1970. */
  ts: number;
  macAddress?: string;
  firmware?: string;
}

/** What follows when the search has ended: another screen, or a dialog. */
export type Next = () => unknown;

export interface SearchOptions {
  /** Whether a device may be the wanted one. A rescan may take others than the first search. */
  isWanted: (peripheral: Peripheral, isRescan: boolean) => boolean;
  /** Tells devices apart. By default their names do. */
  toKey?: (device: ScannedDevice) => string;
  /** Takes on what was found. Whatever it throws counts as nothing found. */
  decide: (found: ScannedDevice[]) => Next | Promise<Next>;
  /** What to look at when nothing was found. */
  hint: string;
  /** How "Rescan" looks: by default until the first find. */
  retry?: { seconds: number; isFindOne: boolean };
  /** Dialogs have one button, the one that goes on: the first steps have no way out. */
  isInit?: boolean;
  /** The device whose settings the search began in. Else its dialogs lead to the list of devices. */
  targetDevice?: { id?: string; model?: string };
}

const UNTIL_FOUND = { seconds: RETRY, isFindOne: true };

/**
 * Looks for a device: what must be allowed and switched on, three seconds in which the nearest calls
 * out, then ten more. Stopping it is final: nothing that still waits for an answer says a word.
 */
export const createSearch = ({ tell, confirm }: Ask, firstOptions: SearchOptions) => {
  let options = firstOptions;
  let bar: ProgressBarHandle | null = null;
  const found = new Map<string, ScannedDevice>();
  let isFirst = true;
  /** The run that goes on. A newer one, or none, has taken over from all others. */
  let current: object | undefined;
  const begin = () => {
    const run = {};
    current = run;
    return () => current === run;
  };

  const leave = () => {
    const { id: deviceId, model = '' } = options.targetDevice ?? {};
    if (deviceId) NavigationService.navigate('EditDeviceSetting', { deviceId, model });
    else NavigationService.navigate('SettingDeviceList');
  };

  /** The question that stands. One that another has replaced wasn't answered by anybody. */
  let asked: Question | undefined;

  /** A question whose other answer leaves the search. */
  const offer = async (question: Question, goOn: Next = () => {}) => {
    asked = question;
    const { targetDevice, isInit } = options;
    const closeLabel = targetDevice?.id
      ? t('Go to device setting screen')
      : t('Go to sensor top screen');
    const isYes = await confirm({ closeLabel, isOneWay: isInit, ...question });
    if (asked === question) return isYes ? goOn() : leave();
  };

  const tellMissing = (notice: Notice) =>
    offer({ type: DIALOG.TYPE.ERROR, confirmLabel: t('Rescan'), ...notice }, rescan);

  const tellNotFound = () => tellMissing({ title: t('Device not found'), content: options.hint });

  const scan = async (seconds: number, { isRescan = false, isFindOne = false } = {}) => {
    found.clear();
    const isOn = begin();
    const finish = () => void end(isOn, isRescan);
    try {
      await bleManager.startScan({
        ...{ seconds, isFindOne },
        scanListener: (_, peripheral) => !!peripheral && take(peripheral, isRescan),
        stopCallback: finish,
      });
    } catch {
      finish();
    }
  };

  const take = (peripheral: Peripheral, isRescan: boolean) => {
    const { isWanted, toKey = toLocalName } = options;
    if (!isWanted(peripheral, isRescan)) return false;
    const ts = Math.floor(Date.now() / 1000);
    const device = { ...peripheral, localName: toLocalName(peripheral), ts };
    found.set(toKey(device), device);
    return true;
  };

  const end = async (isOn: () => boolean, isRescan: boolean) => {
    if (!isOn()) return;
    if (!found.size && isFirst) {
      isFirst = false;
      return scan(SECOND, { isRescan });
    }
    const next = found.size ? await decide() : tellNotFound;
    // Whoever has left while the device was read isn't called back.
    if (!isOn()) return;
    bar?.stop();
    await next();
  };

  const decide = async (): Promise<Next> => {
    try {
      return await options.decide([...found.values()]);
    } catch {
      return tellNotFound;
    }
  };

  const rescan = () => {
    const { seconds, isFindOne } = options.retry ?? UNTIL_FOUND;
    bar?.start(seconds);
    return scan(seconds, { isRescan: true, isFindOne });
  };

  /** The system's own question sends the app away and back, and that starts anew. */
  const start = async (request = true) => {
    const isOn = begin();
    const permission = await permissionChecks.checkBluetoothPermission({ request });
    if (!isOn()) return;
    if (!permission.isGranted) return tell(toPermissionAlert(permission, 'BLUETOOTH'));
    const { poweredOn } = await checkBleState();
    if (!isOn()) return;
    if (!poweredOn) {
      const question = {
        type: DIALOG.TYPE.INFO,
        title: t('Bluetooth is off'),
        content: t('Bluetooth is off. Please turn on from the setting of the smartphone.'),
        confirmLabel: t('Go to setting screen'),
      };
      return offer(question, () => linkOpener.openPhoneSettings().catch(() => {}));
    }
    isFirst = true;
    bar?.start(FIRST + SECOND);
    await scan(FIRST);
  };

  const stop = () => {
    current = undefined;
    bar?.stop();
    void bleManager.stopScan();
  };

  return {
    ...{ start, stop, rescan, offer, tellMissing, tellNotFound },
    update: (next: SearchOptions) => {
      options = next;
    },
    /** Goes to the `ref` of the screen's `ProgressBar`. */
    setBar: (next: ProgressBarHandle | null) => {
      bar = next;
    },
  };
};
