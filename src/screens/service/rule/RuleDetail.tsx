import type { ComponentType } from 'react';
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
import { ActiveButton, Card, ThemeView, Title } from '@/view/components/uiComponents';
import { useAsk } from '@/view/screen/useAsk';
import { useHeaderHandler } from '@/view/screen/useHeaderHandler';
import { useLoad } from '@/view/screen/useLoad';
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
export const RuleDetail = ({ templateKey, Tutorial, ...screen }: RuleDetailProps) => {
  const { route } = screen;
  const params = route.params ?? {};
  const { item = {}, type = '', mode = MODE.TYPE.REGISTER, ruleId } = params;
  const { orvel = {}, sensor = {}, isInit = false } = params;
  const data = useSelector((state: AppState) => getRuleSettingData(state, { route }));
  const { siteAuthorization } = useSiteAuthorization();
  useRule(item);
  const day = useDayData();
  const { tell } = useAsk();

  const orvelId = sensor.parentId;
  const hubId = toParentDeviceId({ mode, data, sensor, orvelId }) ?? '';
  const hub = useSelector((state: AppState) => core.selectors.device.getDeviceMap(state)[hubId]);
  const initialModel = useSelector(domain.selectors.userInitial.getInitialModel);
  useHeaderHandler(
    screen,
    'onHelpPress',
    () =>
      void tell({
        title: toTutorialTitle(type, item),
        renderContent: () => (
          <Tutorial templateId={templateKey} parentDevice={hub} initialModel={initialModel} />
        ),
      }),
  );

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
        <SensorDayChart sensorIds={data.targetDevices} {...day} />
      </ScrollView>
    </ThemeView>
  );
};

/** Brings the service up to date. A card without its ids leaves nothing to ask for. */
const useRule = ({ ruleId, templateId }: NonNullable<RouteParams['Rule_Detail']['item']>) => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId);
  const key = ruleId && templateId && siteId ? { id: ruleId, templateId, siteId } : undefined;
  return useLoad(() => key && dispatch(domain.actions.service.rule.fetchRule.request(key)), {
    when: !!key,
    overlay: 'late',
  });
};

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { minWidth: wd(96) },
});
