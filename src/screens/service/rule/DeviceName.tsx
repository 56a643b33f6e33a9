import { useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { DeviceOption } from '@/screens/common/DeviceOption';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import type { RuleFormData } from '@/store/domain/service/rule/ruleForm';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { convertData } from '@/view/components/form/formData';
import { useSiteAuthorization } from '@/view/components/hocComponents';
import { Input, Subheading } from '@/view/components/uiComponents';
import { palette } from '@/view/palette';

interface Props {
  data: Pick<RuleFormData, 'id' | 'ruleName' | 'deviceId' | 'targetDevices'>;
}

/** Where a service's sensor stands, which is the service's name. */
export const DeviceName = ({ data }: Props) => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId);
  const { siteAuthorization } = useSiteAuthorization();
  const [name, setName] = useFollowing(data.ruleName ?? '');
  const [success, setSuccess] = useState<boolean>();

  const onUpdatePress = async () => {
    const { id, deviceId, targetDevices } = data;
    const { name: newName } = convertData({ name });
    if (!newName || !id || !siteId) return;
    setSuccess(undefined);
    try {
      await dispatch(
        domain.actions.service.rule.updateRuleSetting.request({
          ...{ id, siteId, deviceId, targetDevices },
          name: newName,
        }),
      );
      setSuccess(true);
    } catch {
      setSuccess(false);
    }
  };

  return (
    <View>
      <Input
        label={t('Name of installation location')}
        value={name}
        editable={siteAuthorization.create}
        onChangeText={setName}
      />
      <DeviceOption
        showSeparator={false}
        label={getOptionLabel(success)}
        labelTextComponent={Subheading}
        labelStyle={!success && { color: palette.alarm }}
        buttonLabel={t('Update')}
        disabled={!siteAuthorization.create}
        onPress={onUpdatePress}
      />
    </View>
  );
};

/** What the member types, until the text that it began with changes. */
const useFollowing = (source: string) => {
  const [typed, setTyped] = useState({ text: source, source });
  if (typed.source !== source) setTyped({ text: source, source });
  return [typed.text, (text: string) => setTyped({ text, source })] as const;
};

const getOptionLabel = (success?: boolean) => {
  if (success === undefined) return '';
  return t(success ? 'Has been updated.' : 'Name update failed');
};
