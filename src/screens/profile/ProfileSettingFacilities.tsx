import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';

import { useHardwareBack } from '@/platform/hardwareBack';
import type { ScreenProps } from '@/platform/navigation/routes';
import { core } from '@/store/core';
import { checkDisabledRegister } from '@/store/core/site/profile';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t, tAuth } from '@/translations';
import { ThemeView } from '@/view/components/ThemeView';
import { Paragraph } from '@/view/components/typography';
import { Form } from '@/view/screen/Form';
import { useAsk } from '@/view/screen/useAsk';
import { useForm } from '@/view/screen/useForm';
import { margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { AttributeLabel, ButtonGroup } from './ButtonGroup';
import { toSaveFailure } from './dialogs';
import { config, ELECTRIC_WATER_HEATER, type Facilities } from './facilities';
import { navigateInitialSetting } from './navigateInitialSetting';
import type { ProfileData } from './ProfileSetting';

const toUserData = (state: AppState): Facilities => {
  const { attribute = {} } = core.selectors.site.getSelectedSite(state);
  const { carType, pvessType, waterheaterType, boilupType } = attribute;
  return { carType, pvessType, waterheaterType, boilupType };
};

/** What the home has. With it the first profile is complete. */
export const ProfileSettingFacilities = ({ route }: ScreenProps<ProfileData>) => {
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const { getState } = useStore<AppState>();
  const { tell } = useAsk();
  useHardwareBack();
  const form = useForm({
    start: () => toUserData(getState()),
    send: (facilities) => {
      const { nickname = '', siteImage = {}, ...person } = route.params ?? {};
      const attribute = { ...person, ...facilities };
      return dispatch(
        domain.actions.profile.saveFullProfile.request({ nickname, siteImage, attribute }),
      );
    },
    done: () => navigateInitialSetting(domain.selectors.userInitial.getInitialModel(getState())),
    failed: () => tell(toSaveFailure()),
    overlay: 'none',
  });
  const { carType, pvessType, waterheaterType, boilupType } = form.values;
  const isElectric = waterheaterType === ELECTRIC_WATER_HEATER;

  const renderGroup = (name: keyof Facilities) => {
    const { imageList, titleLabel } = config[`${name}Button`];
    return (
      <>
        {titleLabel ? <AttributeLabel label={t(titleLabel)} /> : null}
        <ButtonGroup
          imageList={imageList}
          value={form.values[name]}
          setValue={(value) => form.change({ [name]: value })}
        />
      </>
    );
  };

  return (
    <ThemeView backgroundColor={colors.surface}>
      <Form
        form={form}
        contentStyle={styles.page}
        confirmLabel={tAuth('Register')}
        disabledConfirm={checkDisabledRegister(
          carType,
          waterheaterType,
          boilupType,
          pvessType,
          isElectric,
        )}
      >
        <Paragraph bold center style={styles.lead}>
          {t(
            'Please register the following information for power saving information that is useful to customers.',
          )}
        </Paragraph>
        {renderGroup('carType')}
        {renderGroup('pvessType')}
        {renderGroup('waterheaterType')}
        {isElectric ? (
          <>
            <Paragraph center>
              {t('Is it possible to carry out additional boiling of the water heater by yourself?')}
            </Paragraph>
            {renderGroup('boilupType')}
          </>
        ) : null}
      </Form>
    </ThemeView>
  );
};

const styles = StyleSheet.create({
  page: { padding: padding.horizontal.lg },
  lead: { marginBottom: margin.vertical.xl },
});
