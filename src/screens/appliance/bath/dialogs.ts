import { t } from '@/translations';
import type { Question } from '@/view/screen/useDialogs';

const toQuestion = (title: string, content: string, confirmLabel: string): Question => ({
  type: 'info',
  title,
  content,
  confirmLabel,
});

/** Asks whether to switch the heater on or off. */
export const toPowerDialog = (isOn: boolean) =>
  isOn
    ? toQuestion(
        t('Target power on', { target: 'Water heater' }),
        t('Please note that you will be using hot water while using the hot water tap.'),
        t('Power on'),
      )
    : toQuestion(
        t('Target power off', { target: 'Water heater' }),
        t(
          'The function in operation is interrupted. Please note that it will be water while using the hot water tap.',
        ),
        t('Power off'),
      );

const toStop = (target: 'Auto pouring' | 'Addition heating') =>
  toQuestion(
    t('Target stop', { target }),
    t('Please confirm that it will actually stop.'),
    t('Stop'),
  );

/** Asks whether to start or stop filling the bath. Starting it cancels reheating. */
export const toAutoPouringDialog = (isOn: boolean, isReHeating: boolean) =>
  isOn
    ? toQuestion(
        t('Target start', { target: 'Auto pouring' }),
        (isReHeating ? t('The overtaking is canceled and the bath automatic is started.') : '') +
          t('Please be careful not to forget to close the lid and lid of the bath.'),
        t('Start'),
      )
    : toStop('Auto pouring');

export const toReHeatingDialog = (isOn: boolean) =>
  isOn
    ? toQuestion(
        t('Target start', { target: 'Addition heating' }),
        t('Be careful not to forget to close the lid.'),
        t('Start'),
      )
    : toStop('Addition heating');
