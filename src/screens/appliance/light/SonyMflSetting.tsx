import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { EditName } from '@/screens/common/EditName';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { useSiteAuthorization } from '@/view/components/hocComponents';
import { padding } from '@/view/sizes';

const { getCardList, getExternalInfo } = domain.selectors.externalService.sony_mfl;
const { updateExternalOption } = domain.actions.externalService.external;

/** Lets the member rename the home's lights. */
export const SonyMflSetting = () => {
  const dispatch = useAppDispatch();
  const lights = useSelector(getCardList);
  const { serviceId, siteId, id: externalId } = useSelector(getExternalInfo);
  const { siteAuthorization } = useSiteAuthorization();

  const rename = (deviceId: string, name: string) => {
    if (!serviceId || !siteId || !externalId) return undefined;
    return dispatch(
      updateExternalOption.request({
        serviceId,
        siteId,
        externalId,
        option: ({ deviceOptions, ...stored }) => ({
          ...stored,
          deviceOptions: { ...deviceOptions, [deviceId]: { ...deviceOptions?.[deviceId], name } },
        }),
      }),
    );
  };

  return (
    <View style={styles.names}>
      {lights.map(({ id, deviceId, name }, index) => (
        <EditName
          key={id}
          label={t('Target change', { target: t('Target Display name', { target: 'sony_mfl' }) })}
          name={name}
          disabled={!siteAuthorization.update}
          showSeparator={index < lights.length - 1}
          onUpdatePress={(text) => rename(deviceId, text)}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ names: { paddingTop: padding.vertical.card } });
