import { MODE } from '@/config/constants';
import { orvelInstaller } from '@/platform/bluetooth/orvelInstaller';
import { NavigationService } from '@/platform/navigation';
import { GasAlarmImage } from '@/screens/common/search/devicePictures';
import { Manual, SearchPage } from '@/screens/common/search/SearchPage';
import { t } from '@/translations';
import { StepFlow } from '@/view/components/formComponents';

import type { ResetParams } from '../routes';
import { useHubSearch } from './useHubSearch';

/** Finds a gas alarm. */
export const GasAlarmRegistration = (params: ResetParams) => {
  const { model, mode = MODE.TYPE.ADD, step = 0, endStep = 0, isInit, targetDevice } = params;
  const isReset = mode === MODE.TYPE.RESETTING;
  const deviceKind = t('Gas Alarm');
  const bar = useHubSearch({
    params,
    names: orvelInstaller,
    prefix: orvelInstaller.ORVEL.LOCAL_NAME.PREFIX_CHAR.GAS_ALARM,
    hint: [
      t('Please check the following.'),
      t('Distance to smartphone'),
      t(
        'White LED (If the white LED is not blinking, Press and hold the button on the gas alarm until a beep sounds. )',
      ),
    ].join('\n'),
    deviceKind,
    needsWifi: true,
    interruption: {
      type: 'alert',
      title: t('Registration interruption target', { target: 'Gas Alarm' }),
      content: t('Interrupted while registering gas alarm. initialize to reconfigure.'),
      confirmLabel: t('Next'),
      hasNoCancel: true,
    },
    goOn: (device) =>
      isReset
        ? NavigationService.push('SettingStack_WifiSelector', {
            mode,
            model,
            device,
            targetDevice,
            deviceId: targetDevice?.id,
          })
        : NavigationService.push('WifiSelector', { model, device, step, endStep, isInit, mode }),
  });
  return (
    <SearchPage bar={bar}>
      <StepFlow step={step} endStep={endStep} />
      <Manual
        lines={[
          t('Make sure the Device LED is blinking.', { deviceKind, color: 'white' }),
          t('When the Device is found, it will automatically move to the Wi-Fi setting.', {
            deviceKind,
          }),
        ]}
        words={['LED']}
      />
      <GasAlarmImage />
    </SearchPage>
  );
};
