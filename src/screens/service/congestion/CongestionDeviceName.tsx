import { useSelector } from 'react-redux';

import { EditName } from '@/screens/common/EditName';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { useSiteAuthorization } from '@/view/components/hocComponents';

/** The field for the place of a hub, which is also the hub's name. */
export const CongestionDeviceName = ({ deviceId }: { deviceId?: string }) => {
  const dispatch = useAppDispatch();
  const { id, siteId, name } = useSelector((state: AppState) =>
    core.selectors.device.getDevice(state, { deviceId }),
  );
  const { siteAuthorization } = useSiteAuthorization();

  const update = (typed: string) => {
    if (!typed || !id || !siteId) return undefined;
    return dispatch(core.actions.device.updateDevice.request({ id, siteId, name: typed }));
  };

  return (
    <EditName
      follows
      label={t('Name of installation location')}
      name={name ?? ''}
      disabled={!siteAuthorization.create || !id}
      showSeparator={false}
      onUpdatePress={update}
    />
  );
};
