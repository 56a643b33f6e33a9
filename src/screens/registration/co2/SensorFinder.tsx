import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import type { DeviceRecord } from '@/api/device';
import { bleManager } from '@/platform/bluetooth/bleManager';
import { co2Installer } from '@/platform/bluetooth/co2Installer';
import { withConnection } from '@/platform/bluetooth/withConnection';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { useDeviceDialogs } from '@/screens/common/search/deviceDialogs';
import { Co2SensorImage } from '@/screens/common/search/devicePictures';
import { useBluetooth } from '@/screens/common/search/useBluetooth';
import { dateTime, t } from '@/translations';
import { BottomButton, Caption, Highlighter, ThemeView } from '@/view/components/uiComponents';
import { hd, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { Co2StatusCard } from './Co2StatusCard';

/** In milliseconds: how long the lamp blinks and the button is disabled. */
const BLINKING = 10_000;
/** In minutes. A newer sensor has no status. */
const FIRST_VALUES = 30;

/** The status of a CO2 sensor, and a button that makes its lamp blink. */
export const SensorFinder = ({ route }: ScreenProps<RouteParams['SensorFinder']>) => {
  const { colors } = useTheme();
  const { id, createdAt, macAddress } = route.params?.device ?? {};
  const { isBlinking, blink } = useBlinking(macAddress);
  const hasStatus =
    !!createdAt && dateTime().isAfter(dateTime.unix(createdAt).add(FIRST_VALUES, 'minute'));
  return (
    <ThemeView>
      <ScrollView contentContainerStyle={styles.page}>
        {id && hasStatus ? <Co2StatusCard deviceId={id} /> : null}
        <Highlighter
          center
          textToHighlight={t(
            'The status indicator LED on the CO2 model flashes blue for 10 seconds.',
          )}
          searchWords={[t('Flashing blue')]}
          highlightStyle={{ color: colors.primary, fontWeight: 'bold' }}
        />
        <Co2SensorImage showAnimation={isBlinking} noScreen />
        <Caption center>
          {t('* If the blinking stops, press the device status check button.')}
        </Caption>
      </ScrollView>
      <BottomButton
        confirmLabel={t('Device status check')}
        disabledConfirm={isBlinking}
        onConfirmPress={blink}
      />
    </ThemeView>
  );
};

/** Searches for the sensor after a press, and makes its lamp blink. */
const useBlinking = (macAddress: DeviceRecord['macAddress']) => {
  const [isBlinking, setBlinking] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stopBlinking = () => {
    clearTimeout(timer.current);
    setBlinking(false);
  };

  const check = useBluetooth({
    dialogs: useDeviceDialogs({ staysHere: true }),
    end: () => {
      void bleManager.stopScan();
      stopBlinking();
    },
  });

  /** Shows why Bluetooth can't be used. */
  const giveUp = () => {
    stopBlinking();
    void check();
  };

  const blink = () => {
    if (!macAddress) return;
    setBlinking(true);
    timer.current = setTimeout(stopBlinking, BLINKING);
    let found: string | undefined;
    bleManager
      .startScan({
        isFindOne: true,
        scanListener: (error, peripheral) => {
          if (error) giveUp();
          if (!peripheral || !co2Installer.isTargetSensorName(peripheral, macAddress)) return false;
          found = peripheral.id;
          return true;
        },
        stopCallback: () => {
          if (found) void withConnection(found, () => co2Installer.writeLedBlueConfig(found!));
        },
      })
      .catch(giveUp);
  };
  return { isBlinking, blink };
};

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: hd(20),
    padding: padding.horizontal.lg,
  },
});
