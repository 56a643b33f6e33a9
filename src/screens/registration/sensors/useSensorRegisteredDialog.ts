import { leaveForHome } from '@/screens/common/search/deviceDialogs';
import { t } from '@/translations';
import { useDialogs } from '@/view/screen/useDialogs';

import type { FoundSensor } from './readSensor';

interface Options {
  isInit: boolean;
  step?: number;
  register: (sensor: FoundSensor) => unknown;
}

/** Confirms a new sensor, and then opens its service's setup or the home tab. */
export const useSensorRegisteredDialog = ({ isInit, step = 0, register }: Options) => {
  const { confirm } = useDialogs();
  return async (sensor: FoundSensor) => {
    const isNext = await confirm({
      type: 'ok',
      title: t('ORVEL sensor registration completed'),
      content: t('Next, register the ORVEL Service.'),
      confirmLabel: `${step ? `STEP${step + 1}. ` : ''}${t('To ORVEL Service registration')}`,
      cancelLinkLabel: isInit ? undefined : t('Go to Home'),
      hasNoCancel: isInit,
    });
    if (isNext) return register(sensor);
    leaveForHome();
  };
};
