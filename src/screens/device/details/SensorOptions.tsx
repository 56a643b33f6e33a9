import { useSelector } from 'react-redux';

import { NavigationService } from '@/platform/navigation';
import { DeviceOption } from '@/screens/common/DeviceOption';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { useSiteAuthorization } from '@/view/components/hocComponents';
import { Switch } from '@/view/components/uiComponents';

import type { DeviceProps } from './EditDeviceSetting';

/** What can be done with a door and motion sensor. */
export const TouchOptions = ({ device, remove }: DeviceProps) => {
  const { siteAuthorization } = useSiteAuthorization();
  const canDelete = siteAuthorization.delete;
  return (
    <>
      <DeviceOption
        outlined
        title={t('Magnet open / close operation check')}
        buttonLabel={t('Confirm')}
        showSeparator={canDelete}
        onPress={() => NavigationService.push('SensorMagnetic', { device })}
      />
      {canDelete ? (
        <>
          <RemovalOption title={t('Remove sensor')} remove={remove} />
          <DataDisplayOption deviceId={device.id} />
        </>
      ) : null}
    </>
  );
};

/** What can be done with a carbon dioxide sensor. */
export const Co2Options = ({ device, remove }: DeviceProps) => {
  const { siteAuthorization } = useSiteAuthorization();
  const canDelete = siteAuthorization.delete;
  return (
    <>
      <DeviceOption
        outlined
        title={t('Device status check')}
        buttonLabel={t('Confirm')}
        showSeparator={canDelete}
        onPress={() => NavigationService.navigate('SettingStack_SensorFinder', { device })}
      />
      {canDelete ? (
        <RemovalOption title={t('Remove co2')} remove={remove} showSeparator={false} />
      ) : null}
    </>
  );
};

interface RemovalProps extends Pick<DeviceProps, 'remove'> {
  title: string;
  showSeparator?: boolean;
}

const RemovalOption = ({ title, remove, showSeparator }: RemovalProps) => (
  <DeviceOption
    outlined
    title={title}
    buttonLabel={t('Delete')}
    showSeparator={showSeparator}
    onPress={() =>
      remove({
        title: t('Sensor deletion confirmation'),
        content: t('The configured service is deleted. Are you really sure?'),
        confirmLabel: t('Delete'),
      })
    }
  />
);

/** Whether the sensor's data show in the charts of its services, on this phone. */
const DataDisplayOption = ({ deviceId }: { deviceId: string }) => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId) ?? '';
  const hide = useSelector(
    (state: AppState) => !!domain.selectors.ui.getSensorHide(state, { deviceId }).hide,
  );
  const title = t('Sensor data display');
  const toggle = () =>
    dispatch(
      domain.actions.ui.hideSensor({ parentId: siteId, item: { id: deviceId, hide: !hide } }),
    );
  return (
    <DeviceOption
      title={title}
      showSeparator={false}
      renderActive={() => (
        <Switch accessibilityLabel={title} value={!hide} onValueChange={toggle} />
      )}
    />
  );
};
