import { useLayoutEffect, useState } from 'react';

import { linkOpener } from '@/platform/linking';
import { NavigationService } from '@/platform/navigation';
import type { RouteParams } from '@/platform/navigation/routes';
import { toPermissionAlert } from '@/platform/permissions/alerts';
import type { PermissionResult } from '@/platform/permissions/checks';
import { t } from '@/translations';
import { useDialogs, type Ask, type Question } from '@/view/screen/useDialogs';
import { padding } from '@/view/sizes';

export interface DialogOptions {
  /** Dialogs have one button, the one that goes on: the first steps have no way out. */
  isInit?: boolean;
  /** The device whose settings this began in. Else the dialogs lead to the list of devices. */
  targetDevice?: { id?: string; model?: string };
  /** The other answer leads nowhere: the member can go on where they are. */
  staysHere?: boolean;
}

/** Both answers keep their words in one line. */
const roomy = { paddingHorizontal: padding.horizontal.md };

/** What the member reads about a device that the home has already. */
const REGISTERED = {
  sensor: 'This sensor has already been registered. Please delete before adding.',
  hub: 'This Device has already been registered. If you want to reset it, initialize it before adding it.',
  wifiHub:
    'This Device has already been registered. Its settings lead to another Wi-Fi, without initializing it.',
} as const;

/** What follows: another screen, or a dialog. */
export type Next = () => unknown;

export const openDeviceSetting = ({ id = '', model = '' }: { id?: string; model?: string }) =>
  NavigationService.navigate('EditDeviceSetting', { deviceId: id, model });

/** Nothing of the way here stays open below the home, least of all a password. */
export const leaveForHome = (arrival?: RouteParams['Service']) => {
  NavigationService.popToTop();
  NavigationService.navigate('Service', arrival);
};

/** Neither a search nor a password stays open behind the list. */
export const leaveForDevices = () => {
  NavigationService.popToTop();
  NavigationService.navigate('SettingDeviceList');
};

/** The questions of pages on which a device is looked for, or spoken to. */
export const createDeviceDialogs = (ask: Ask, firstOptions: DialogOptions) => {
  let options = firstOptions;
  /** The question that stands. One that another has replaced wasn't answered by anybody. */
  let asked: Question | undefined;

  /** A question whose other answer leads away. */
  const offer = async (question: Question, goOn: Next = () => {}, stay?: Next) => {
    const { targetDevice, isInit, staysHere } = options;
    const wayOut = targetDevice?.id
      ? t('Go to device setting screen')
      : t('Go to sensor top screen');
    asked = question;
    const isYes = await ask.confirm({
      ...(!staysHere && {
        closeLabel: isInit ? undefined : wayOut,
        hasNoCancel: isInit,
        actionButtonStyle: roomy,
      }),
      ...question,
    });
    if (asked !== question) return;
    asked = undefined;
    if (isYes) return goOn();
    if (staysHere || isInit) return stay?.();
    return targetDevice?.id ? openDeviceSetting(targetDevice) : leaveForDevices();
  };

  /** The phone or the neighbourhood has changed: what stands there leads nowhere any more. */
  const withdraw = () => {
    asked = undefined;
    ask.withdraw();
  };

  /** Only the phone's settings help. */
  const tellBluetoothOff = () =>
    offer(
      {
        type: 'info',
        title: t('Bluetooth is off'),
        content: t('Bluetooth is off. Please turn on from the setting of the smartphone.'),
        confirmLabel: t('Go to setting screen'),
      },
      () => linkOpener.openPhoneSettings().catch(() => {}),
    );

  /** Many switch it on without leaving the app, so nothing else would begin anew. */
  const tellLocationOff = (goOn: Next) =>
    offer(
      {
        type: 'info',
        title: t('Location information is off'),
        content: t('Please turn on location from the setting of the smartphone.'),
        confirmLabel: t('Rescan'),
      },
      goOn,
    );

  const tellForbidden = (permission: PermissionResult) =>
    ask.tell(toPermissionAlert(permission, 'BLUETOOTH'));

  interface Replacement {
    kind?: keyof typeof REGISTERED;
    deviceKind?: string;
    /** Takes the registered device out of the home. */
    remove: Next;
    goOn: Next;
    /** Follows a "no" in the first steps, where no list of devices waits for the member. */
    stay?: Next;
  }

  /**
   * The home has this device already: it can only join again once the old one is gone. Nobody has to
   * agree to that, not even in the first steps.
   */
  const offerReplacement = ({
    kind = 'sensor',
    deviceKind = '',
    remove,
    goOn,
    stay,
  }: Replacement) => {
    const isHub = kind !== 'sensor';
    const type = 'alert';
    const registered: Question = {
      type,
      title: t('Registered Device', { deviceKind }),
      content: t(REGISTERED[kind]),
      confirmLabel: t(isHub ? 'Reset' : 'Delete'),
      isDestructive: true,
      hasNoCancel: false,
    };
    const deletion: Question = {
      type,
      title: isHub
        ? t('Device initialization check', { deviceKind })
        : t('Sensor deletion confirmation'),
      content: t(
        isHub
          ? 'All settings will be deleted when initializing. Are you really sure?'
          : 'When deleting it, sensor data and configured services are deleted. If it is OK, please press Delete and Add.',
      ),
      confirmLabel: t(isHub ? 'Initialize and Add' : 'Delete and Add'),
      isDestructive: true,
      hasNoCancel: false,
      runOnConfirm: remove,
    };
    return offer(registered, () => offer(deletion, goOn, stay), stay);
  };

  const update = (next: DialogOptions) => {
    options = next;
  };

  return {
    offer,
    withdraw,
    update,
    tellBluetoothOff,
    tellLocationOff,
    tellForbidden,
    offerReplacement,
  };
};

export type DeviceDialogs = ReturnType<typeof createDeviceDialogs>;

export const useDeviceDialogs = (options: DialogOptions) => {
  const ask = useDialogs();
  const [dialogs] = useState(() => createDeviceDialogs(ask, options));
  useLayoutEffect(() => dialogs.update(options));
  return dialogs;
};
