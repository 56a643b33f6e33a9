import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import type { LabelDetails } from '@/view/components/form/PulldownPicker';
import { Timer } from '@/view/components/hocComponents';
import { CaptionSmall, Paragraph } from '@/view/components/uiComponents';
import { FailureLine } from '@/view/screen/FailureLine';
import { useDialogs } from '@/view/screen/useDialogs';
import { margin } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Props extends Omit<
  ComponentProps<typeof Timer>,
  'formatLabel' | 'pickerTitle' | 'containerStyle'
> {
  /** Sets the chosen timer, if the appliance runs without it. */
  onRetry?: () => void;
}

/** Reminds the member that an appliance is still running. The stop button needs `onStopPress`. */
export const EcoTimer = ({ onStopPress, onRetry, ...props }: Props) => {
  const { colors } = useTheme();
  const { confirm } = useDialogs();

  const showStopTimerModal = async () => {
    const isSure = await confirm({
      type: 'alert',
      title: t('Target stop', { target: 'Eco timer' }),
      content: t('Do you want to stop the running eco timer?'),
      confirmLabel: t('Stop'),
    });
    if (isSure) onStopPress?.();
  };

  return (
    <View>
      <Paragraph bold color={colors.caption}>
        {t('Eco timer')}
      </Paragraph>
      <Timer
        {...props}
        formatLabel={formatLabel}
        pickerTitle={t('Eco timer')}
        onStopPress={onStopPress && (() => void showStopTimerModal())}
        containerStyle={styles.timer}
      />
      {onRetry && props.isStarted && !props.targetTime ? (
        <FailureLine style={styles.refused} onRetry={onRetry}>
          {t('The eco timer could not be set.')}
        </FailureLine>
      ) : null}
      <CaptionSmall bold color={colors.caption}>
        {t(
          'If you drive with the eco timer set, you will be notified after the set time has elapsed.',
        )}
      </CaptionSmall>
    </View>
  );
};

const formatLabel = ({ value, label }: LabelDetails) =>
  value === 'none' ? label : t('Notify targetTime', { targetTime: label });

const styles = StyleSheet.create({
  timer: { marginVertical: margin.vertical.md },
  refused: { marginHorizontal: 0, marginTop: 0 },
});
