import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useStore } from 'react-redux';

import { useHardwareBack } from '@/platform/hardwareBack';
import type { ScreenProps } from '@/platform/navigation/routes';
import { core } from '@/store/core';
import { checkDisabledRegister } from '@/store/core/site/profile';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { t, tAuth } from '@/translations';
import { BottomButton } from '@/view/components/BottomButton';
import { Dialog, type ModalOptions } from '@/view/components/Dialog';
import { ThemeView } from '@/view/components/ThemeView';
import { Paragraph } from '@/view/components/typography';
import { margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { AttributeLabel, ButtonGroup } from './ButtonGroup';
import { toSaveFailureModal } from './dialogs';
import { config, ELECTRIC_WATER_HEATER, type Facilities } from './facilities';
import { navigateInitialSetting } from './navigateInitialSetting';
import type { ProfileData } from './ProfileSetting';
import { saveFullProfile } from './saveProfile';

const toUserData = (state: AppState): Facilities => {
  const { attribute = {} } = core.selectors.site.getSelectedSite(state);
  const { carType, pvessType, waterheaterType, boilupType } = attribute;
  return { carType, pvessType, waterheaterType, boilupType };
};

/** What the home has. With it the first profile is complete. */
export const ProfileSettingFacilities = ({ route }: ScreenProps) => {
  const dispatch = useAppDispatch();
  const { colors } = useTheme();
  const { getState } = useStore<AppState>();
  const [facilities, setFacilities] = useState(() => toUserData(getState()));
  const [dialog, setDialog] = useState<ModalOptions>({});
  useHardwareBack();

  const onSavePress = async () => {
    const {
      nickname = '',
      siteImage = {},
      ...person
    } = (route.params ?? {}) as Partial<ProfileData>;
    const attribute = { ...person, ...facilities };
    try {
      await saveFullProfile({ nickname, siteImage, attribute }, dispatch, getState);
      navigateInitialSetting(domain.selectors.userInitial.getInitialModel(getState()));
    } catch {
      setDialog(toSaveFailureModal(() => setDialog({ visible: false })));
    }
  };

  const { carType, pvessType, waterheaterType, boilupType } = facilities;
  const isElectric = waterheaterType === ELECTRIC_WATER_HEATER;

  const renderGroup = (name: keyof Facilities) => {
    const { imageList, titleLabel } = config[`${name}Button`];
    return (
      <>
        {titleLabel ? <AttributeLabel label={t(titleLabel)} /> : null}
        <ButtonGroup
          imageList={imageList}
          value={facilities[name]}
          setValue={(value) => setFacilities((last) => ({ ...last, [name]: value }))}
        />
      </>
    );
  };

  return (
    <ThemeView backgroundColor={colors.surface}>
      <ScrollView contentContainerStyle={styles.page}>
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
      </ScrollView>
      <BottomButton
        confirmLabel={tAuth('Register')}
        disabledConfirm={checkDisabledRegister(
          carType,
          waterheaterType,
          boilupType,
          pvessType,
          isElectric,
        )}
        onConfirmPress={() => void onSavePress()}
      />
      <Dialog {...dialog} />
    </ThemeView>
  );
};

const styles = StyleSheet.create({
  page: { padding: padding.horizontal.lg },
  lead: { marginBottom: margin.vertical.xl },
});
