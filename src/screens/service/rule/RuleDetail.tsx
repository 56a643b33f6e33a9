import { useEffect, useEffectEvent, useState, type ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { MODE } from '@/config/constants';
import { NavigationService } from '@/platform/navigation';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { toParentDeviceId } from '@/store/domain/service/rule/ruleForm';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { useSiteAuthorization } from '@/view/components/hocComponents';
import {
  ActiveButton,
  Card,
  Dialog,
  Loading,
  ThemeView,
  Title,
} from '@/view/components/uiComponents';
import { wd } from '@/view/sizes';

import { SensorDayChart } from '../dayData/SensorDayChart';
import { dayScreen, ServicePicture } from '../dayData/ServicePicture';
import { useDayData } from '../dayData/useDayData';
import { AlertTimeStatus } from './AlertTimeStatus';
import { getRuleSettingData } from './selectors';
import { TermStatus } from './TermStatus';
import type { TutorialProps } from './tutorials';
import { toTutorialTitle } from './tutorialTitle';

export interface RuleDetailProps extends ScreenProps<RouteParams['Rule_Detail']> {
  /** The kind of the service, and what introduces it. */
  templateKey: string;
  Tutorial: ComponentType<TutorialProps>;
}

/** One service: how it watches, and what its sensors saw on a day. */
export const RuleDetail = ({ navigation, route, templateKey, Tutorial }: RuleDetailProps) => {
  const params = route.params ?? {};
  const { item = {}, type = '', mode = MODE.TYPE.REGISTER, ruleId } = params;
  const { orvel = {}, sensor = {}, isInit = false } = params;
  const data = useSelector((state: AppState) => getRuleSettingData(state, { route }));
  const { siteAuthorization } = useSiteAuthorization();
  const day = useDayData();
  const isFetchingRule = useRule(item, () => day.fetchDatasAll(day.selectedDate));
  const [isHelpVisible, setIsHelpVisible] = useState(false);

  useEffect(() => {
    navigation.setParams({ onHelpPress: () => setIsHelpVisible(true) });
  }, [navigation]);

  const orvelId = sensor.parentId;
  const hubId = toParentDeviceId({ mode, data, sensor, orvelId }) ?? '';
  const hub = useSelector((state: AppState) => core.selectors.device.getDeviceMap(state)[hubId]);
  const initialModel = useSelector(domain.selectors.userInitial.getInitialModel);

  const navigateRuleSetting = () =>
    NavigationService.navigate('ServiceSetting', {
      ...{ item, mode, type, ruleId, orvel, sensor, isInit },
    });

  return (
    <ThemeView>
      <ScrollView contentContainerStyle={dayScreen.content}>
        <ServicePicture source={item.image} />
        <Card style={dayScreen.card}>
          <Card.Content>
            <View style={styles.head}>
              <Title bold role="heading">
                {t('Service setting info')}
              </Title>
              <ActiveButton
                label={t('Setting')}
                disabled={!siteAuthorization.update}
                onPress={navigateRuleSetting}
                style={styles.button}
              />
            </View>
            <AlertTimeStatus {...data} />
            {data.showItem.term ? <TermStatus term={data.variable?.term} /> : null}
          </Card.Content>
        </Card>
        <SensorDayChart
          sensorIds={data.targetDevices}
          selectedDate={day.selectedDate}
          onDateChange={day.onDateChange}
          onRefresh={day.fetchDatasAll}
        />
      </ScrollView>
      <Dialog
        visible={isHelpVisible}
        title={toTutorialTitle(type, item)}
        onClose={() => setIsHelpVisible(false)}
        renderContent={() => (
          <Tutorial templateId={templateKey} parentDevice={hub} initialModel={initialModel} />
        )}
      />
      <Loading visible={isFetchingRule || day.loading} />
    </ThemeView>
  );
};

/** Fetches the service when its screen opens, then what belongs to it. True while it is on its way. */
const useRule = (
  { ruleId, templateId }: NonNullable<RouteParams['Rule_Detail']['item']>,
  next: () => unknown,
) => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId);
  const key = ruleId && templateId && siteId ? { id: ruleId, templateId, siteId } : undefined;
  const [isFetching, setIsFetching] = useState(!!key);
  const start = useEffectEvent(() => {
    // What can't be had stays as it is known.
    const fetched = key && dispatch(domain.actions.service.rule.fetchRule.request(key));
    void Promise.resolve(fetched)
      .catch(() => {})
      .then(() => {
        setIsFetching(false);
        next();
      });
  });
  useEffect(() => start(), []);
  return isFetching;
};

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { minWidth: wd(96) },
});
