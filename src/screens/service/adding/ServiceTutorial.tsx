import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { NavigationService } from '@/platform/navigation';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { core } from '@/store/core';
import { domain } from '@/store/domain';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import { useAppDispatch } from '@/store/hooks';
import { t } from '@/translations';
import { BottomButton, ThemeView } from '@/view/components/uiComponents';
import { margin } from '@/view/sizes';

import { toKey, toRuleScreens } from '../rule/ruleScreens';
import { openSetup } from './setup';

type Props = ScreenProps<RouteParams['ServiceTutorial']>;

/** The tutorial of a service, before its first setup. */
export const ServiceTutorial = (props: Props) =>
  props.route.params?.type === DOMAIN_CONSTANT.SERVICE.TYPE.RULE ? (
    <RuleTutorial {...props} />
  ) : (
    <ThemeView />
  );

const RuleTutorial = ({ route }: Props) => {
  const { type, item, ...setup } = route.params ?? {};
  const key = toKey(type, item);
  const { tutorial: Tutorial } = toRuleScreens(key);
  const dispatch = useAppDispatch();
  const userId = useSelector(core.selectors.user.getUserId);
  const devices = useSelector(core.selectors.device.getDeviceMap);
  const initialModel = useSelector(domain.selectors.userInitial.getInitialModel);

  const goOn = () => {
    const mark = { id: key, checkedAt: Math.floor(Date.now() / 1000) };
    if (userId) {
      dispatch(
        domain.actions.tutorial.service.rule.saveTutorialRule({ parentId: userId, item: mark }),
      );
    }
    openSetup({ ...setup, item });
  };

  return (
    <ThemeView>
      <Tutorial
        templateId={key}
        parentDevice={devices[setup.sensor?.parentId ?? '']}
        initialModel={initialModel}
        style={styles.tutorial}
      />
      <BottomButton
        cancelLabel={t('Back')}
        onCancelPress={() => NavigationService.back(route.key)}
        confirmLabel={t('Next')}
        onConfirmPress={goOn}
      />
    </ThemeView>
  );
};

const styles = StyleSheet.create({ tutorial: { flex: 1, marginHorizontal: margin.horizontal.lg } });
