import { useState } from 'react';
import { useSelector, useStore } from 'react-redux';

import type { DeviceRecord } from '@/api/device';
import { leaveForDevices } from '@/screens/common/search/deviceDialogs';
import { core } from '@/store/core';
import { CORE_CONSTANT } from '@/store/core/constant';
import type { AppState } from '@/store/createAppStore';
import { getSettingConstant, toDeviceName, toOrvelDeviceName } from '@/store/core/device/models';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { t } from '@/translations';
import { useDialogs } from '@/view/screen/useDialogs';

import { getConnectalbeDeviceList, getFittingHubs } from '../selectors';
import { HubSetting } from './parts';

interface Options {
  /** The sensor's. */
  model?: string;
  /** The hub that the sensor was found for. */
  parentId?: string;
  countSensorsOf: (hubId: string) => number;
}

/** The hub that is to carry a new sensor: asked for where that isn't clear, and with room for it. */
export const useHubChoice = ({ model, parentId, countSensorsOf }: Options) => {
  const [orvelId, setOrvelId] = useState(parentId || null);
  /** They run as many services as they can. */
  const [fullIds, setFullIds] = useState<readonly string[]>([]);
  const dispatch = useAppDispatch();
  const { getState } = useStore<AppState>();
  const initialModel = useSelector(domain.selectors.userInitial.getInitialModel);
  const { tell, confirm, choose } = useDialogs();

  const tellMissing = async () => {
    await tell({
      type: 'error',
      title: t('Sensor registration failure'),
      content: t('Orvel device is required to register the orvel sensor.', {
        deviceName: toDeviceName({ model }),
        orvelDeviceName: toOrvelDeviceName({ model: toOnlyCarrier(model), initialModel }),
      }),
      closeLabel: t('Go to sensor top screen'),
    });
    leaveForDevices();
  };

  /** The hubs that can be had. One out of reach may be back by the time the member has seen to it. */
  const findHubs = async (): Promise<readonly DeviceRecord[]> => {
    const hubs = getConnectalbeDeviceList(getState(), { model });
    if (hubs.length) return hubs;
    const silent = getFittingHubs(getState(), { model });
    if (!silent.length) {
      await tellMissing();
      return [];
    }
    const isAgain = await confirm({
      type: 'error',
      title: t('Sensor registration failure'),
      content: t('The hub is out of reach. Check its power and try again.', {
        hubName: silent.map(({ name }) => name).join('、'),
      }),
      confirmLabel: t('Retry'),
      runOnConfirm: () =>
        dispatch(awaited(core.actions.device.fetchDevices.request(silent[0]!.siteId))),
    });
    return isAgain ? findHubs() : [];
  };

  /** Nothing when the member cancels. */
  const ask = async (
    hubs: readonly DeviceRecord[],
    start: string | null,
  ): Promise<string | undefined> => {
    const isHub = initialModel === CORE_CONSTANT.DEVICE.MODEL.ORVEL;
    const chosen = await choose({
      type: 'info',
      title: t(isHub ? 'Selection of target hub' : 'Selection of target device'),
      confirmLabel: t('Setting'),
      start,
      renderChoice: (value, change) => (
        <HubSetting
          orvelId={value}
          initialModel={initialModel}
          connectableDeviceList={hubs}
          onChangeValue={change}
        />
      ),
    });
    return chosen === null ? ask(hubs, null) : chosen;
  };

  const findHub = async (): Promise<string | undefined> => {
    const all = await findHubs();
    if (!all.length) return undefined;
    const free = all.filter(({ id }) => !fullIds.includes(id));
    const hubs = free.length ? free : all;
    const [only, ...more] = hubs;
    let id = orvelId ?? (await ask(hubs, more.length ? null : only!.id));
    while (id) {
      // The hub that the sensor was found for may be out of reach, and has its limit all the same.
      const { model: kind } = core.selectors.device.getDeviceMap(getState())[id] ?? {};
      const { MAXIMUM_NUMBER_OF_ATTACHED_SENSOR_TO_DEVICE: maximumNumber } =
        getSettingConstant(kind);
      if (countSensorsOf(id) < maximumNumber) break;
      await tell({
        type: 'error',
        title: t('Sensor registration failure'),
        content: t('Maximum number of connected sensor.', { maximumNumber }),
      });
      const others = hubs.filter((hub) => hub.id !== id);
      if (!others.length) return undefined;
      id = await ask(hubs, others.length < hubs.length ? id : null);
    }
    setOrvelId(id ?? null);
    return id;
  };

  /** The next search for a hub asks for another one, if there is any. */
  const skipFullHub = (id: string) => {
    setFullIds([...fullIds, id]);
    const hubs = getConnectalbeDeviceList(getState(), { model });
    if (hubs.some((hub) => hub.id !== id)) setOrvelId(null);
  };

  return { orvelId, findHub, skipFullHub };
};

/** Some sensors work with one kind of hub only. */
const toOnlyCarrier = (model = '') => {
  const carriers: Partial<Record<string, readonly string[]>> =
    CORE_CONSTANT.DEVICE.ORVEL_MODEL_BY_SENSOR;
  const [only, ...others] = carriers[model] ?? [];
  return others.length ? undefined : only;
};
