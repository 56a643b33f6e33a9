import { MODE } from '@/config/constants';
import { orvelInstaller } from '@/platform/bluetooth/orvelInstaller';
import { NavigationService } from '@/platform/navigation';
import { HubImage } from '@/screens/common/search/devicePictures';
import { Manual, SearchPage } from '@/screens/common/search/SearchPage';
import { t } from '@/translations';
import { StepFlow } from '@/view/components/formComponents';

import type { ResetParams } from '../routes';
import { useHubSearch } from './useHubSearch';

/** Finds a Wi-Fi hub. */
export const HubRegistration = (params: ResetParams) => {
  const { model, mode = MODE.TYPE.ADD, step = 0, endStep = 0, isInit, targetDevice } = params;
  const isReset = mode === MODE.TYPE.RESETTING;
  const deviceKind = t('ORVEL Hub');
  const bar = useHubSearch({
    params,
    names: orvelInstaller,
    prefix: orvelInstaller.ORVEL.LOCAL_NAME.PREFIX_CHAR.ORVEL,
    hint: t(
      'Check if the Orvel Hub is nearby and flashing blue. If it is not flashing blue, press the reset button for 5 seconds or longer.',
    ),
    deviceKind,
    needsWifi: true,
    goOn: (device) => {
      const target = { model, device, deviceId: targetDevice?.id, targetDevice };
      if (params.switchingEnv) {
        return NavigationService.push('DeviceSetting', { ...target, switchingEnv: true });
      }
      return isReset
        ? NavigationService.push('SettingStack_WifiSelector', { ...target, mode })
        : NavigationService.push('WifiSelector', { model, device, step, endStep, isInit, mode });
    },
  });
  return (
    <SearchPage bar={bar}>
      <StepFlow step={step} endStep={endStep} />
      <Manual
        lines={[
          t(
            isReset
              ? 'Make sure that the Device LED flashes.'
              : 'Plug the Device into your home outlet and check that the LED flashes.',
            { deviceKind, color: 'blue' },
          ),
          t('When the Device is found, it will automatically move to the Wi-Fi setting.', {
            deviceKind,
          }),
        ]}
        words={['LED']}
      />
      <HubImage />
    </SearchPage>
  );
};
