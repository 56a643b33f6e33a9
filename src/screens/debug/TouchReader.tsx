import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { APP_CONSTANT } from '@/config/constants';
import touchReaderBleManager, { touchInstaller } from '@/platform/bluetooth/reader';
import type { Peripheral } from '@/platform/bluetooth/types';
import { useDeviceDialogs } from '@/screens/common/search/deviceDialogs';
import { useBluetooth } from '@/screens/common/search/useBluetooth';
import {
  BottomButton,
  Loading,
  Subheading,
  ThemeView,
  Title,
} from '@/view/components/uiComponents';
import { useSend } from '@/view/screen/useSend';
import { useWhileActive } from '@/view/screen/useWhileActive';
import { margin, padding } from '@/view/sizes';

/** The names of the testers' sensors contain this text. */
const SUFFIX = '396AB9';
const { RETRY } = APP_CONSTANT.DEVICE.SCAN_TIME;

/** Shows what the sensor of an electricity meter measures. */
export const TouchReader = () => {
  const [readData, setReadData] = useState('');
  const [monitorData, setMonitorData] = useState('');
  const { sensor, scanning, scan, disconnectTouch } = useMeterSensor(() => {
    setReadData('');
    setMonitorData('');
  });
  const reading = useSend({
    send: async () => sensor && toText(sensor.id),
    done: (text) => text && sensor && setReadData(text),
    // The last values stay visible.
    failed: () => {},
  });
  const monitorAccelerometer = () =>
    sensor &&
    touchInstaller.monitorAccelerometer(sensor.id, (acceleration) => {
      // Values may still arrive until the sensor has disconnected.
      if (linkedId === sensor.id) setMonitorData(JSON.stringify(acceleration));
    });
  const toButton = (confirmLabel: string, onPress: () => unknown) => (
    <BottomButton
      confirmLabel={confirmLabel}
      disabledConfirm={scanning}
      style={styles.button}
      onConfirmPress={() => void onPress()}
    />
  );
  return (
    <ThemeView>
      <ScrollView contentContainerStyle={styles.page}>
        <Title bold center>
          {sensor && touchInstaller.toTouchName(sensor)}
        </Title>
        {sensor ? toButton('Disconnect', disconnectTouch) : toButton('Scan & Connect', scan)}
        <Subheading bold center style={styles.text}>
          {readData}
        </Subheading>
        {toButton('Read Data', reading.send)}
        <Title bold center style={styles.text}>
          {monitorData}
        </Title>
        {toButton('Monitor Accelerometer', monitorAccelerometer)}
      </ScrollView>
      <Loading visible={scanning} noModal />
    </ThemeView>
  );
};

/** Reads the values one after the other. */
const toText = async (id: string) => {
  const temperature = `${await touchInstaller.readTemperature(id)}℃`;
  const humidity = `${await touchInstaller.readHumidity(id)}%`;
  const illuminance = `${await touchInstaller.readIlluminance(id)}lx`;
  const accelerometer = await touchInstaller.readAccelerometer(id);
  const batteryLevel = `${await touchInstaller.readBatteryLevel(id)}%`;
  return JSON.stringify({ temperature, humidity, illuminance, accelerometer, batteryLevel });
};

/** The connected sensor. It stays connected after the tester has left, until the next visit. */
let linkedId: string | undefined;

const disconnectSensor = async (id: string | undefined) => {
  if (!id) return;
  const isLinked = await touchReaderBleManager.isConnected(id).catch(() => false);
  if (isLinked) await touchReaderBleManager.disconnect(id).catch(() => {});
};

const useMeterSensor = (clear: () => void) => {
  const [sensor, setSensor] = useState<Peripheral>();
  const [scanning, setScanning] = useState(false);
  /** The running search. Leaving the screen ends it. */
  const current = useRef<object>(undefined);

  const disconnectTouch = async () => {
    const id = linkedId;
    linkedId = undefined;
    setSensor(undefined);
    clear();
    await disconnectSensor(id);
  };

  const startTouchScan = async () => {
    const own = {};
    current.current = own;
    const isOver = () => current.current !== own;
    setScanning(true);
    await disconnectTouch();
    if (isOver()) return;
    let found: Peripheral | undefined;
    const checkTouch = async () => {
      const link = found && (await touchReaderBleManager.connect(found.id));
      if (!link || isOver()) await disconnectSensor(found?.id);
      if (isOver()) return;
      setScanning(false);
      if (!link) return;
      linkedId = found?.id;
      setSensor(found);
    };
    await touchReaderBleManager
      .startScan({
        seconds: RETRY,
        isFindOne: true,
        scanListener: (_, peripheral) => {
          if (!peripheral || !touchInstaller.isTouchName(peripheral, SUFFIX)) return false;
          found = peripheral;
          return true;
        },
        stopCallback: () => void checkTouch(),
      })
      .catch(checkTouch);
  };

  useWhileActive((isReturn) => (isReturn ? undefined : disconnectTouch()));
  const scan = useBluetooth({
    dialogs: useDeviceDialogs({}),
    atPress: true,
    begin: startTouchScan,
    end: () => {
      current.current = undefined;
      setScanning(false);
      void touchReaderBleManager.stopScan();
    },
  });
  return { sensor, scanning, scan, disconnectTouch };
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingTop: padding.vertical.lg, gap: margin.vertical.md },
  // These buttons are between the texts, not in a bar at the bottom.
  button: { backgroundColor: 'transparent', borderTopWidth: 0 },
  text: { paddingHorizontal: padding.horizontal.lg },
});
