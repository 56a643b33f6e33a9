import type { ComponentType } from 'react';

import type { ScreenProps } from '@/platform/navigation/routes';
import { useLoadDevices } from '@/screens/common/useLoadDevices';
import { ThemeView } from '@/view/components/uiComponents';

import { Cellular3Registration, CellularRegistration } from './hub/CellularRegistration';
import { GasAlarmRegistration } from './hub/GasAlarmRegistration';
import { HubRegistration } from './hub/HubRegistration';
import type { ResetParams, SensorParams } from './routes';
import { Co2AddDevice } from './sensors/Co2AddDevice';
import { TouchRegistration } from './sensors/TouchRegistration';

type Params = ResetParams & SensorParams;

const searches: Partial<Record<string, ComponentType<Params>>> = {
  orvel: HubRegistration,
  orvelm: CellularRegistration,
  orvel3: Cellular3Registration,
  gasalarm: GasAlarmRegistration,
  touch: TouchRegistration,
  co2: Co2AddDevice,
};

/** Searches for a device of a model, to add it or to set it up again. */
export const AddDevice = ({ route }: ScreenProps<Params>) => {
  const { model = '', ...params } = route.params ?? {};
  // The search has to know the devices that the home already has.
  useLoadDevices({ reloadOnFocus: true });
  const Search = Object.hasOwn(searches, model) ? searches[model] : undefined;
  return Search ? <Search {...params} model={model} /> : <ThemeView />;
};
