import { useLayoutEffect, useState } from 'react';

import { bleManager, type LinkResult } from '@/platform/bluetooth/bleManager';
import { checkBleState } from '@/platform/bluetooth/checkBleState';
import { createDeviceDialogs, type DialogOptions } from '@/screens/common/search/deviceDialogs';
import { useStay } from '@/view/screen/useStay';
import { useAsk } from '@/view/screen/useAsk';

/**
 * Asks for Bluetooth whenever the member comes to a page that talks to a device. What it hands back
 * does so at a press.
 */
export const useBluetoothPage = (options: DialogOptions, begin: () => unknown = () => {}) => {
  const ask = useAsk();
  const [page] = useState(() => createPage(ask, options));
  useLayoutEffect(() => page.update(options));
  const check = async (isReturn = false) => {
    const { poweredOn } = await checkBleState({ request: !isReturn });
    page.withdraw();
    return poweredOn ? begin() : page.tellBluetoothOff();
  };
  useStay(check);
  return () => check();
};

const createPage = (ask: ReturnType<typeof useAsk>, first: DialogOptions) => {
  let options = first;
  const { tellBluetoothOff, withdraw } = createDeviceDialogs(ask, () => options);
  const update = (next: DialogOptions) => {
    options = next;
  };
  return { tellBluetoothOff, withdraw, update };
};

/** Links to the device for some work, and leaves no link behind, whatever happens. */
export const withLink = async <Result>(
  id: string,
  work: (link: LinkResult | undefined) => Promise<Result>,
): Promise<Result> => {
  try {
    return await work((await bleManager.connect(id)) || undefined);
  } finally {
    // A device that is gone has no link either.
    await isLinked(id).then((linked) => linked && bleManager.disconnect(id).catch(() => {}));
  }
};

export const isLinked = (id: string) => bleManager.isConnected(id).catch(() => false);
