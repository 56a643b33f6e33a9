import { StyleSheet } from 'react-native';

import { Co2SensorImage, StepTitle } from '@/screens/common/search/devicePictures';
import { t } from '@/translations';
import { Input, ThemeView } from '@/view/components/uiComponents';
import { Form } from '@/view/screen/Form';
import { hd, padding } from '@/view/sizes';

import type { RuleScreenProps } from '../useRuleHelp';
import { useRuleSetting } from './useRuleSetting';

/** The setup of the ventilation service. The place names both the sensor and the service. */
export const VentilationSetting = (screen: RuleScreenProps) => {
  const { form, isNamed } = useRuleSetting(screen, { ruleName: '' });
  return (
    <ThemeView>
      <Form
        form={form}
        confirmLabel={t('Start using the service')}
        disabledConfirm={!isNamed}
        contentStyle={styles.page}
      >
        <StepTitle label={t('4.Enter the installation location and start using the service')} />
        <Co2SensorImage showAnimation />
        <Input
          placeholder={t('Please enter the installation location name.')}
          accessibilityLabel={t('Name of installation location')}
          value={form.values.ruleName}
          onChangeText={(ruleName) => form.change({ ruleName })}
        />
      </Form>
    </ThemeView>
  );
};

const styles = StyleSheet.create({
  page: { gap: hd(24), padding: padding.horizontal.lg, paddingTop: hd(24) },
});
