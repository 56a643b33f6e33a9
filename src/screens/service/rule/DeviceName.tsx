import { useSelector } from 'react-redux';

import { EditName } from '@/screens/common/EditName';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { useSiteAuthorization } from '@/view/components/hocComponents';
import type { RuleFormData } from '@/store/domain/service/rule/ruleForm';

interface Props {
  data: Pick<RuleFormData, 'id' | 'ruleName' | 'deviceId' | 'targetDevices'>;
}

/** Where a service's sensor stands, which is the service's name. */
export const DeviceName = ({ data }: Props) => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId);
  const { siteAuthorization } = useSiteAuthorization();

  const update = (name: string) => {
    const { id, deviceId, targetDevices } = data;
    if (!name || !id || !siteId) return undefined;
    return dispatch(
      domain.actions.service.rule.updateRuleSetting.request({
        id,
        siteId,
        deviceId,
        targetDevices,
        name,
      }),
    );
  };

  return (
    <EditName
      follows
      label={t('Name of installation location')}
      name={data.ruleName ?? ''}
      disabled={!siteAuthorization.create}
      showSeparator={false}
      onUpdatePress={update}
    />
  );
};
