import { useRef } from 'react';

import type { DeviceRecord } from '@/api/device';
import { NavigationService } from '@/platform/navigation';
import { CORE_CONSTANT } from '@/store/core/constant';
import { domain } from '@/store/domain';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import { findRuleData } from '@/store/domain/service/rule/ruleData';
import { useAppDispatch } from '@/store/hooks';
import { toMap } from '@/store/runtime/collections';
import { t } from '@/translations';
import { useDialogs } from '@/view/screen/useDialogs';
import { toCommonFailure, useSend } from '@/view/screen/useSend';
import { useWhileActive } from '@/view/screen/useWhileActive';

import type { ScannedDevice } from '../search/useDeviceSearch';
import type { FoundSensor } from './readSensor';

const { RULE } = DOMAIN_CONSTANT.SERVICE.TYPE;

interface Options {
  orvel: Partial<DeviceRecord>;
  isInit: boolean;
}

/** Opens the setup of the only service for CO2 sensors. */
export const useOpenVentilationSetup = ({ orvel, isInit }: Options) => {
  const dispatch = useAppDispatch();
  const toParams = () => ({
    isInit,
    type: RULE,
    item: findRuleData('kanki006'),
    orvel,
    model: CORE_CONSTANT.DEVICE.MODEL.CO2,
  });
  /** Changes when the member leaves. Late responses then open no screen. */
  const visit = useRef(0);
  useWhileActive(
    () => {},
    () => void (visit.current += 1),
  );
  const { confirm } = useDialogs();
  /** Loads the templates for the next screen. Has its own retry: the search has already ended. */
  const { send: withTemplates } = useSend({
    send: async (goOn: () => unknown) => {
      const own = visit.current;
      await dispatch(domain.actions.service.rule.fetchRuleTemplates.request());
      return () => own === visit.current && goOn();
    },
    done: (goOn) => goOn(),
    failed: async (_, goOn) => {
      if (await confirm({ ...toCommonFailure(), confirmLabel: t('Retry') })) withTemplates(goOn);
    },
  });
  return {
    register: (device: FoundSensor) =>
      withTemplates(() =>
        NavigationService.navigate('DeviceStack_ServiceSetting', {
          ...toParams(),
          sensor: { device, parentId: orvel.id },
        }),
      ),
    select: (found: ScannedDevice[]) =>
      withTemplates(() =>
        NavigationService.navigate('Co2Selector', { ...toParams(), sensorMap: toMap(found) }),
      ),
  };
};
