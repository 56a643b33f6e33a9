import { MODE } from '@/config/constants';
import { orvelLtemInstaller } from '@/platform/bluetooth/orvelLtemInstaller';
import { NavigationService } from '@/platform/navigation';
import { CellularHubImage, StepTitle } from '@/screens/common/search/devicePictures';
import { SearchPage } from '@/screens/common/search/SearchPage';
import { t } from '@/translations';

import type { ResetParams } from '../routes';
import { useHubSearch } from './useHubSearch';

interface Next {
  add: 'OrvelMSetting' | 'Orvel3Setting';
  reset: 'SettingStack_OrvelMSetting' | 'SettingStack_Orvel3Setting';
}

/** Finds a hub that connects to the server over the mobile network. */
const createCellularSearch = (next: Next) =>
  function CellularSearch(params: ResetParams) {
    const { model, mode, isInit, targetDevice } = params;
    const isReset = mode === MODE.TYPE.RESETTING;
    const bar = useHubSearch({
      params,
      names: orvelLtemInstaller,
      prefix: orvelLtemInstaller.ORVEL.LOCAL_NAME.PREFIX_CHAR.ORVEL_M,
      hint: t(
        'Check if the Target is nearby and flashing blue. If it is not flashing blue, press the reset button for 5 seconds or longer.',
        { target: 'ORVEL Cellular' },
      ),
      goOn: (device) =>
        isReset
          ? NavigationService.push(next.reset, {
              title: 'Orvel Cellular resetting',
              mode,
              model,
              device,
              targetDevice,
              deviceId: targetDevice?.id,
            })
          : NavigationService.push(next.add, {
              title: 'Product registration',
              model,
              device,
              isInit,
            }),
    });
    return (
      <SearchPage bar={bar}>
        <StepTitle
          label={t(isReset ? '1.Searching for nearby products' : '3.Searching for nearby products')}
          subLabels={[t('When a product is found, it will automatically proceed to the next.')]}
        />
        <CellularHubImage />
      </SearchPage>
    );
  };

export const CellularRegistration = createCellularSearch({
  add: 'OrvelMSetting',
  reset: 'SettingStack_OrvelMSetting',
});
export const Cellular3Registration = createCellularSearch({
  add: 'Orvel3Setting',
  reset: 'SettingStack_Orvel3Setting',
});
