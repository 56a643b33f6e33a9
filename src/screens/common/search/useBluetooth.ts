import { useRef } from 'react';

import { checkBleState } from '@/platform/bluetooth/checkBleState';
import { permissionChecks } from '@/platform/permissions/checks';
import { useStay } from '@/view/screen/useStay';

import type { DeviceDialogs } from './deviceDialogs';

interface Options {
  dialogs: DeviceDialogs;
  /** The phone may look for devices, and can. */
  begin?: () => unknown;
  /** The member leaves, or puts the phone away. */
  end?: () => unknown;
  /** What stands on the screen waits for its answer first. */
  isBusy?: () => boolean;
  /** Nothing happens before the member presses something. */
  atPress?: boolean;
}

/**
 * What Bluetooth takes, for a screen that uses it: the permission and the adapter, or the dialog that
 * says which of them is missing. It asks whenever the member comes to the screen; what it hands back
 * asks at a press.
 */
export const useBluetooth = ({ dialogs, begin, end, isBusy, atPress = false }: Options) => {
  /** The latest check. The system's question sends the app away and back, which starts another. */
  const current = useRef<object>(undefined);
  const isAwaited = useRef(false);

  const check = async (isReturn = false) => {
    if (isBusy?.()) return;
    const own = {};
    current.current = own;
    isAwaited.current = true;
    const isOver = () => current.current !== own;
    const request = !isReturn;
    const permission = await permissionChecks.checkBluetoothPermission({ request });
    if (isOver()) return;
    const { poweredOn } = permission.isGranted
      ? await checkBleState({ request })
      : { poweredOn: false };
    if (isOver()) return;
    isAwaited.current = false;
    // The member may have mended by now what a dialog still tells.
    dialogs.withdraw();
    if (!permission.isGranted) return dialogs.tellForbidden(permission);
    return poweredOn ? begin?.() : dialogs.tellBluetoothOff();
  };

  useStay(
    (isReturn) => {
      if (!atPress || (isReturn && isAwaited.current)) return check(isReturn);
      isAwaited.current = false;
    },
    () => {
      current.current = undefined;
      end?.();
    },
  );
  return () => check();
};
