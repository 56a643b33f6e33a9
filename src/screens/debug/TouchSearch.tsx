import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { touchInstaller } from '@/platform/bluetooth/touchInstaller';
import { withConnection } from '@/platform/bluetooth/withConnection';
import { TouchSensorImage } from '@/screens/common/search/devicePictures';
import { Manual, SearchPage } from '@/screens/common/search/SearchPage';
import { TouchDeviceCard } from '@/screens/common/sensors/TouchDeviceCard';
import { useLoadDevicesOnFocus } from '@/screens/common/useLoadDevices';
import type { SearchDialogs } from '@/screens/registration/search/search';
import {
  useSearch,
  type Next,
  type ScannedDevice,
} from '@/screens/registration/search/useDeviceSearch';
import { core } from '@/store/core';
import { t } from '@/translations';
import { BottomButton } from '@/view/components/uiComponents';
import { useScreenFocus } from '@/view/screen/useScreenFocus';
import { margin } from '@/view/sizes';
import { useTheme } from '@/view/theme';

const { readMacAddress, toMacAddress, isTouchName } = touchInstaller;

/** Tells which of the home's sensors is the one in the tester's hand. */
export const TouchSearch = () => {
  const { colors } = useTheme();
  useLoadDevicesOnFocus();
  const touchList = useSelector(core.selectors.device.getTouchList);
  const [isSearching, setSearching] = useState(false);
  const [foundId, setFoundId] = useState<string>();
  const { isScreenFocused } = useScreenFocus();
  if (foundId && !isScreenFocused) setFoundId(undefined);

  const decide = async (found: ScannedDevice[], dialogs: SearchDialogs): Promise<Next> => {
    const [only, ...others] = found;
    if (!only || others.length) return () => tellSeveral(dialogs);
    const macAddress = await withConnection(only.id, () => readMacAddress(only.id));
    const match = touchList.find(
      (sensor) => sensor.macAddress && toMacAddress(sensor.macAddress) === toMacAddress(macAddress),
    );
    return match ? () => setFoundId(match.id) : dialogs.tellNotFound;
  };

  const { setBar, start } = useSearch(
    {
      decide,
      isWanted: isTouchName,
      hint: t('Press the reset button and check that the LED blinks.'),
      staysHere: true,
      onChange: (isOn) => {
        setSearching(isOn);
        if (isOn) setFoundId(undefined);
      },
    },
    { atPress: true },
  );

  return (
    <SearchPage
      bar={setBar}
      below={
        <View style={styles.sensors}>
          {touchList.map(({ id }) => {
            const isFound = id === foundId;
            return (
              <TouchDeviceCard
                key={id}
                deviceId={id}
                selected={isFound}
                color={isFound ? colors.onPrimary : undefined}
                style={[styles.sensor, isFound && { backgroundColor: colors.primary }]}
                onPress={() => {}}
              />
            );
          })}
        </View>
      }
      foot={
        <BottomButton
          confirmLabel={t('Sensor check')}
          disabledConfirm={isSearching}
          onConfirmPress={() => void start()}
        />
      }
    >
      <Manual
        lines={[
          t('1. Remove the cover of the sensor you want to check and press the reset button.'),
          t('2. If a sensor is found, it will be displayed in Blue below.'),
        ]}
        words={[t('Reset button'), t('Blue')]}
      />
      <TouchSensorImage />
    </SearchPage>
  );
};

const tellSeveral = ({ tellMissing }: SearchDialogs) =>
  tellMissing({
    title: t('Multiple devices found'),
    content: t('Press the reset button of the sensor you want to check.'),
  });

const styles = StyleSheet.create({
  sensors: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: margin.vertical.md,
  },
  sensor: { flexBasis: '100%' },
});
