import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import { isSameMacAddress } from '@/store/core/device/models';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';

import type { SearchDialogs } from '../search/search';
import type { Next, ScannedDevice } from '../search/useDeviceSearch';
import { readSensor, type FoundSensor, type SensorProfile } from './readSensor';

export interface SensorKind {
  profile: SensorProfile;
  /** Writes to the sensor while it is connected. */
  configure?: (id: string) => Promise<unknown>;
  /** Throws if the data that a new sensor advertises are invalid. */
  check?: (sensor: FoundSensor) => unknown;
  /** The kind of device, for the dialog about a registered sensor. */
  deviceKind: string;
  /** Called for a new sensor. */
  onNewSensor: (sensor: FoundSensor) => unknown;
  /** Called after a registered sensor has been deleted. */
  register: (sensor: FoundSensor) => unknown;
}

type Dialogs = Pick<SearchDialogs, 'offerReplacement' | 'tellMissing'>;

/** Reads a sensor, and returns the next step. Rejects if the sensor can't be read. */
export const useSensorDecision = ({
  profile,
  configure,
  check,
  deviceKind,
  onNewSensor,
  register,
}: SensorKind) => {
  const dispatch = useAppDispatch();
  const sensors = useSelector(core.selectors.device.getTouchList);

  return async (
    found: ScannedDevice,
    { offerReplacement, tellMissing }: Dialogs,
  ): Promise<Next> => {
    const sensor = await readSensor(found, profile, configure);
    if (!sensor.macAddress) {
      const content = t(
        'Please press the reset button, confirm that the LED blinks and then press Search again.',
      );
      return () => tellMissing({ title: t('Device not found'), content });
    }
    const known = sensors.find((one) => isSameMacAddress(one.macAddress, sensor.macAddress));
    if (!known) {
      check?.(sensor);
      return () => onNewSensor(sensor);
    }
    const remove = () => dispatch(core.actions.device.deleteDevice.request(known));
    return () => offerReplacement({ deviceKind, remove, goOn: () => register(sensor) });
  };
};
