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
  /** What the sensor is told while it is read. */
  configure?: (id: string) => Promise<unknown>;
  /** Throws when what a new sensor calls out makes no sense. */
  check?: (sensor: FoundSensor) => unknown;
  /** What a sensor that the home knows already is called. */
  deviceKind: string;
  /** Follows a new sensor. */
  onNewSensor: (sensor: FoundSensor) => unknown;
  /** Goes on with one that is new again. */
  register: (sensor: FoundSensor) => unknown;
}

type Dialogs = Pick<SearchDialogs, 'offerReplacement' | 'tellMissing'>;

/** Asks a sensor who it is, and tells what follows. Rejects when it doesn't answer. */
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
