import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { IconKey } from '@/assets/icons';
import { DEVICE_NAME } from '@/config/constants';
import type { AppState } from '@/store/createAppStore';
import { t, tName, type TextKey } from '@/translations';
import { useThemedColor } from '@/view/components/charts/useThemedColor';
import { Caption, Icon, Image, Paragraph } from '@/view/components/uiComponents';
import { useDialogs } from '@/view/screen/useDialogs';
import { iconSize, margin, padding, radius } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { batteryLevels, getDevice, getWifiDevice, signalLevels } from './sensorSignals';
import { SensorTile, TileIndicator, type SensorTileProps } from './SensorTile';

/** The card of a door and motion sensor, with the levels of its battery and its signal. */
export const TouchDeviceCard = (props: SensorTileProps) => {
  const { color } = props;
  const { colors } = useTheme();
  const toShade = useThemedColor();
  const device = useSelector((state: AppState) => getDevice(state, props));
  const hub = useSelector((state: AppState) => getWifiDevice(state, props));
  const { tell } = useDialogs();
  const battery = device.battery && batteryLevels[device.battery];
  const signal = device.rssi && signalLevels[device.rssi];

  const showBatteryManualModal = () =>
    tell({
      type: 'info',
      title: t('Battery capacity'),
      renderContent: () => (
        <Manual
          rows={Object.values(batteryLevels)
            .reverse()
            .map(({ label, icon, color }) => ({
              label,
              sign: <Battery icon={icon} color={color} />,
            }))}
          note={t('※ We recommend early replacement of the battery.')}
        />
      ),
    });

  const showRSSIManualModal = () =>
    tell({
      type: 'info',
      title: t('Field strength of sensor'),
      renderContent: () => (
        <Manual
          rows={Object.values(signalLevels)
            .reverse()
            .map(({ label, icon }) => ({ label, sign: <Signal icon={icon} /> }))}
          note={toReachNote(hub.model)}
        />
      ),
    });

  return (
    <SensorTile
      {...props}
      device={device}
      icon={<Icon name="sensorIcon" size={iconSize.sm} color={color ?? colors.text} />}
    >
      <TileIndicator
        label={toLabel('Battery capacity', battery?.label)}
        onPress={() => void showBatteryManualModal()}
      >
        {battery ? <Battery icon={battery.icon} color={color ?? toShade(battery.color)} /> : null}
      </TileIndicator>
      <TileIndicator
        label={toLabel('Field strength of sensor', signal?.label)}
        onPress={() => void showRSSIManualModal()}
      >
        {signal ? (
          // The picture has colours of its own, which need a light ground.
          <View style={color ? [styles.ground, { backgroundColor: colors.surface }] : undefined}>
            <Signal icon={signal.icon} />
          </View>
        ) : null}
      </TileIndicator>
    </SensorTile>
  );
};

const toReachNote = (hubModel?: string) => {
  const name = DEVICE_NAME[hubModel as keyof typeof DEVICE_NAME];
  return name
    ? t(
        '※ It is recommended to use parent device and orvel sensor within 7m of straight distance.',
        { parentDeviceName: tName(name) },
      )
    : t('※ It is recommended to use orvel sensor within 7m of its parent device.');
};

const toLabel = (what: TextKey, level?: TextKey) => (level ? `${t(what)}：${t(level)}` : t(what));

const Battery = ({ icon, color }: { icon: IconKey; color: string }) => (
  <Icon name={icon} size={iconSize.sm} color={color} style={styles.battery} />
);

const Signal = ({ icon }: { icon: number }) => (
  <Image source={icon} style={styles.signal} contentFit="contain" />
);

/** Explains the icons of the levels, with a note below. */
const Manual = ({ rows, note }: { rows: { label: TextKey; sign: ReactNode }[]; note: string }) => (
  <View style={styles.manual}>
    {rows.map(({ label, sign }) => (
      <View key={label} style={styles.row}>
        {sign}
        <Paragraph style={styles.text}>{` : ${t(label)}`}</Paragraph>
      </View>
    ))}
    <Caption style={styles.note}>{note}</Caption>
  </View>
);

const styles = StyleSheet.create({
  battery: { transform: [{ rotate: '90deg' }] },
  signal: { width: iconSize.sm, height: iconSize.sm },
  ground: { borderRadius: radius.sm, padding: padding.horizontal.sm },
  manual: { gap: margin.vertical.md },
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
  note: { marginTop: margin.vertical.sm },
});
