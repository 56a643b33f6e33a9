import type { ComponentType } from 'react';
import { useSelector } from 'react-redux';

import type { ScreenProps } from '@/platform/navigation/routes';
import { core } from '@/store/core';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { ThemeView } from '@/view/components/uiComponents';
import { useLoad } from '@/view/screen/useLoad';

import { Cellular3Registration, CellularRegistration } from './hub/CellularRegistration';
import { GasAlarmRegistration } from './hub/GasAlarmRegistration';
import { HubRegistration } from './hub/HubRegistration';
import type { RegistrationParams } from './routes';
import { Co2AddDevice } from './sensors/Co2AddDevice';
import { TouchRegistration } from './sensors/TouchRegistration';

const searches: Partial<Record<string, ComponentType<RegistrationParams>>> = {
  orvel: HubRegistration,
  orvelm: CellularRegistration,
  orvel3: Cellular3Registration,
  gasalarm: GasAlarmRegistration,
  touch: TouchRegistration,
  co2: Co2AddDevice,
};

/** Finds the device that is to join the home, or to join it again. */
export const AddDevice = ({ route }: ScreenProps<RegistrationParams>) => {
  const { model = '', ...params } = route.params ?? {};
  useFreshDevices();
  const Search = Object.hasOwn(searches, model) ? searches[model] : undefined;
  return Search ? <Search {...params} model={model} /> : <ThemeView />;
};

/**
 * A find may be a device that the home has already. And a sensor joins its hub together with those
 * that hang there by now: one that this phone hasn't heard of would lose its hub.
 */
const useFreshDevices = () => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId);
  useLoad(() => dispatch(awaited(core.actions.device.fetchDevices.request(siteId))), {
    by: siteId,
    when: !!siteId,
    eachVisit: true,
  });
};
