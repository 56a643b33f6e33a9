import { useSelector } from 'react-redux';

import { EditName } from '@/screens/common/EditName';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import type { RuleFormData } from '@/store/domain/service/rule/ruleForm';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { useSiteAuthorization } from '@/view/components/hocComponents';

interface Props {
  data: Pick<RuleFormData, 'id' | 'ruleName'>;
}

/** The place of a service's sensor, which is the service's name. */
export const DeviceName = ({ data }: Props) => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId);
  const { siteAuthorization } = useSiteAuthorization();

  const rename = async (key: { siteId: string; id: string }, name: string) => {
    const { fetchRuleSetting, updateRuleSetting } = domain.actions.service.rule;
    // The request contains the hub and the sensors, which another phone may have changed.
    const stored = await dispatch(fetchRuleSetting.request(key));
    const { deviceId, targetDevices } = stored?.item ?? {};
    return dispatch(updateRuleSetting.request({ ...key, deviceId, targetDevices, name }));
  };
  const update = (name: string) => {
    const { id } = data;
    return name && id && siteId ? rename({ siteId, id }, name) : undefined;
  };

  return (
    <EditName
      follows
      label={t('Name of installation location')}
      name={data.ruleName ?? ''}
      disabled={!siteAuthorization.create || !data.id}
      showSeparator={false}
      onUpdatePress={update}
    />
  );
};
