import { useSelector } from 'react-redux';

import { svgIcons } from '@/assets/icons';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { SONY_MFL_CONSTANTS } from '@/store/domain/externalService/sonyMfl/constants';
import { t } from '@/translations';
import { Slider } from '@/view/components/hocComponents';
import { Caption } from '@/view/components/uiComponents';
import { useTheme } from '@/view/theme';

import { RemoteButton } from '../RemoteButton';
import { LightPage, type LightTabProps } from './LightPage';
import { useLight } from './useLight';

const { getAudioState } = domain.selectors.externalService.sony_mfl;
const { VOLUME_SET, BLUETOOTH_MODE } = SONY_MFL_CONSTANTS.CAPABILITIES.AUDIO;
const { SET } = SONY_MFL_CONSTANTS.AUDIO.VALUE_RANGE.VOLUME;

/** The light's speaker, which plays what a phone sends it. */
export const SonyMflSpeaker = ({ deviceId, onOpen }: LightTabProps) => {
  const { colors } = useTheme();
  const { vol } = useSelector((state: AppState) => getAudioState(state, { deviceId }));
  const { run, disabled, refusals } = useLight(deviceId);

  const startPairing = () =>
    run({
      control: 'pairing',
      capability: BLUETOOTH_MODE,
      confirmation: {
        type: 'info',
        title: t('Start pairing mode'),
        content: t(
          'When starting the pairing mode, the remote control cannot be operated for up to 2 minutes. After starting, make a Bluetooth connection from your smartphone.',
        ),
        confirmLabel: t('Start'),
      },
    });

  return (
    <LightPage onOpen={onOpen}>
      <Slider
        key={refusals}
        visibleTooltip
        sliderLabel={t('Speaker volume')}
        sliderLabelIconProps={{ svgXmlData: svgIcons.volum }}
        minimumTrackLabel={t('Small')}
        maximumTrackLabel={t('Big')}
        minimumValue={SET.MIN}
        maximumValue={SET.MAX}
        step={1}
        value={vol}
        disabled={disabled}
        onSlidingComplete={(value) =>
          run({
            control: 'volume',
            title: t('Speaker volume'),
            capability: VOLUME_SET,
            value,
            expected: { audio: { vol: value } },
          })
        }
      />
      <RemoteButton title={t('Start pairing mode')} disabled={disabled} onPress={startPairing} />
      <Caption bold color={colors.caption}>
        {t(
          'You can connect a Bluetooth compatible device to the multifunction light and use it as a speaker.',
        )}
      </Caption>
    </LightPage>
  );
};
