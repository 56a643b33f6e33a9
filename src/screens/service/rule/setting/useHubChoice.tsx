import { useState } from 'react';
import { useSelector } from 'react-redux';

import { leaveForDevices } from '@/screens/common/search/deviceDialogs';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { getSettingConstant, toDeviceName, toOrvelDeviceName } from '@/store/core/device/models';
import { domain } from '@/store/domain';
import { t } from '@/translations';
import { useAsk } from '@/view/screen/useAsk';

import { getConnectalbeDeviceList } from '../selectors';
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
  const hubs = useSelector((state: AppState) => getConnectalbeDeviceList(state, { model }));
  const devices = useSelector((state: AppState) => core.selectors.device.getDeviceMap(state));
  const initialModel = useSelector(domain.selectors.userInitial.getInitialModel);
  const { tell, choose } = useAsk();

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

  /** Nothing when the member cancels. */
  const ask = async (start: string | null): Promise<string | undefined> => {
    const isHub = initialModel === core.constant.DEVICE.MODEL.ORVEL;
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
    return chosen === null ? ask(null) : chosen;
  };

  const findHub = async (): Promise<string | undefined> => {
    if (!hubs.length) return void (await tellMissing());
    let id = orvelId ?? (await ask(null));
    while (id) {
      // The hub that the sensor was found for may be out of reach, and has its limit all the same.
      const { MAXIMUM_NUMBER_OF_ATTACHED_SENSOR_TO_DEVICE: maximumNumber } = getSettingConstant(
        devices[id]?.model,
      );
      if (countSensorsOf(id) < maximumNumber) break;
      await tell({
        type: 'error',
        title: t('Sensor registration failure'),
        content: t('Maximum number of connected sensor.', { maximumNumber }),
      });
      const others = hubs.filter((hub) => hub.id !== id);
      if (!others.length) return undefined;
      id = await ask(others.length < hubs.length ? id : null);
    }
    setOrvelId(id ?? null);
    return id;
  };

  /** The next search for a hub asks again, if there is another one. */
  const passOver = (id: string) => {
    if (hubs.some((hub) => hub.id !== id)) setOrvelId(null);
  };

  return { orvelId, findHub, passOver };
};

/** Some sensors work with one kind of hub only. */
const toOnlyCarrier = (model = '') => {
  const carriers: Partial<Record<string, readonly string[]>> =
    core.constant.DEVICE.ORVEL_MODEL_BY_SENSOR;
  const [only, ...others] = carriers[model] ?? [];
  return others.length ? undefined : only;
};
