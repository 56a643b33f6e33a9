import { DIALOG } from '@/config/constants';
import { linkOpener } from '@/platform/linking';
import { NavigationService } from '@/platform/navigation';
import type { RouteParams } from '@/platform/navigation/routes';
import { t } from '@/translations';
import type { Ask, Question } from '@/view/screen/useAsk';
import { padding } from '@/view/sizes';

export interface DialogOptions {
  /** Dialogs have one button, the one that goes on: the first steps have no way out. */
  isInit?: boolean;
  /** The device whose settings this began in. Else the dialogs lead to the list of devices. */
  targetDevice?: { id?: string; model?: string };
}

/** Both answers keep their words in one line. */
const roomy = { paddingHorizontal: padding.horizontal.md };

/** What follows: another screen, or a dialog. */
export type Next = () => unknown;

export const openDeviceSetting = ({ id = '', model = '' }: { id?: string; model?: string }) =>
  NavigationService.navigate('EditDeviceSetting', { deviceId: id, model });

/** Only the phone's settings help. */
export const toBluetoothOff = () => ({
  question: {
    type: DIALOG.TYPE.INFO,
    title: t('Bluetooth is off'),
    content: t('Bluetooth is off. Please turn on from the setting of the smartphone.'),
    confirmLabel: t('Go to setting screen'),
  },
  goOn: () => linkOpener.openPhoneSettings().catch(() => {}),
});

/** Nothing of the way here stays open below the home, least of all a password. */
export const leaveForHome = (arrival?: RouteParams['Service']) => {
  NavigationService.popToTop();
  NavigationService.navigate('Service', arrival);
};

/** The questions of pages on which a device is looked for, or spoken to. */
export const createDeviceDialogs = (ask: Ask, getOptions: () => DialogOptions) => {
  /** The question that stands. One that another has replaced wasn't answered by anybody. */
  let asked: Question | undefined;

  /** A question whose other answer leads away. */
  const offer = async (question: Question, goOn: Next = () => {}) => {
    const { targetDevice, isInit } = getOptions();
    const closeLabel = targetDevice?.id
      ? t('Go to device setting screen')
      : t('Go to sensor top screen');
    asked = question;
    const isYes = await ask.confirm({
      ...{ closeLabel, isOneWay: isInit, actionButtonStyle: roomy },
      ...question,
    });
    if (asked !== question) return;
    asked = undefined;
    if (isYes) return goOn();
    return targetDevice?.id
      ? openDeviceSetting(targetDevice)
      : NavigationService.navigate('SettingDeviceList');
  };

  /** The phone or the neighbourhood has changed: what stands there leads nowhere any more. */
  const withdraw = () => {
    asked = undefined;
    ask.withdraw();
  };

  const tellBluetoothOff = () => {
    const { question, goOn } = toBluetoothOff();
    return offer(question, goOn);
  };

  interface Replacement {
    isHub?: boolean;
    deviceKind?: string;
    /** Takes the registered device out of the home. */
    remove: Next;
    goOn: Next;
  }

  /** The home has this device already: it can only join again once the old one is gone. */
  const offerReplacement = ({ isHub = false, deviceKind, remove, goOn }: Replacement) => {
    const kind = { deviceKind: deviceKind ?? '' };
    const type = DIALOG.TYPE.ALERT;
    const registered: Question = {
      type,
      title: t('Registered Device', kind),
      content: t(
        isHub
          ? 'This Device has already been registered. If you want to reset it, initialize it before adding it.'
          : 'This sensor has already been registered. Please delete before adding.',
      ),
      confirmLabel: t(isHub ? 'Reset' : 'Delete'),
    };
    const deletion: Question = {
      type,
      title: isHub ? t('Device initialization check', kind) : t('Sensor deletion confirmation'),
      content: t(
        isHub
          ? 'All settings will be deleted when initializing. Are you really sure?'
          : 'When deleting it, sensor data and configured services are deleted. If it is OK, please press Delete and Add.',
      ),
      confirmLabel: t(isHub ? 'Initialize and Add' : 'Delete and Add'),
      isGrave: true,
      work: remove,
    };
    return offer(registered, () => offer(deletion, goOn));
  };

  return { offer, withdraw, tellBluetoothOff, offerReplacement };
};

export type DeviceDialogs = ReturnType<typeof createDeviceDialogs>;
