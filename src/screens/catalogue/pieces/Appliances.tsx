import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { EcoTimer } from '@/screens/appliance/EcoTimer';
import { RemoteButton, RemoteButtonGroup } from '@/screens/appliance/RemoteButton';
import { EditName } from '@/screens/common/EditName';
import {
  toSessionErrorModalOptions,
  toSessionErrorModalOptionsForCreatable,
} from '@/screens/common/sessionErrors';
import type { OptionValue } from '@/view/components/form/options';
import { ActiveButton } from '@/view/components/uiComponents';
import { useDialogs } from '@/view/screen/useDialogs';
import { height, iconSize } from '@/view/sizes';

import { Specimen } from './Specimen';

const doNothing = () => {};

const { temperatureButtonIcon } = iconSize.mfl.thermostat;
const toPicture = (svgXmlData: string) => ({
  svgXmlData,
  width: temperatureButtonIcon,
  height: temperatureButtonIcon,
});

/** The controls of water heaters, floor heating and lights. */
export const Appliances = () => {
  const { tell, confirm } = useDialogs();
  return (
    <>
      <Specimen name="RemoteButton">
        <RemoteButton
          title="照明をつける"
          svgIconProps={toPicture(svgIcons.mfl)}
          onPress={doNothing}
        />
        <RemoteButton disabled title="スピーカーの接続を始める" />
        <View style={styles.row}>
          <RemoteButton
            accessibilityLabel="温度を下げる"
            svgIconProps={toPicture(svgIcons.temperatureMinus)}
            buttonStyle={styles.square}
          />
          <RemoteButton
            disabled
            accessibilityLabel="温度を上げる"
            svgIconProps={toPicture(svgIcons.temperaturePlus)}
            buttonStyle={styles.square}
          />
        </View>
      </Specimen>
      <Specimen name="RemoteButtonGroup">
        <RemoteButtonGroup
          leftButtonProps={{ title: '停止する', disabled: true }}
          rightButtonProps={{ title: '運転する', onPress: doNothing }}
          rightButtonLoading
        />
        <RemoteButtonGroup
          leftButtonProps={{ title: '停止する', disabled: true }}
          rightButtonProps={{ title: '運転する', disabled: true }}
          leftButtonLoading
        />
      </Specimen>
      <EcoTimers />
      <Specimen name="EditName">
        <EditName
          label="床暖房の表示名を変更"
          name="リビング"
          onUpdatePress={(name) => (name ? Promise.resolve() : Promise.reject())}
        />
        <EditName label="保存できない名前" name="寝室" onUpdatePress={() => Promise.reject()} />
      </Specimen>
      <Specimen name="useSessionError">
        <ActiveButton
          outlined
          label="連携し直せる人に"
          onPress={() => void confirm(toSessionErrorModalOptionsForCreatable())}
        />
        <ActiveButton
          outlined
          label="ほかの人に"
          onPress={() => void tell(toSessionErrorModalOptions())}
        />
      </Specimen>
    </>
  );
};

const EcoTimers = () => {
  const [end, setEnd] = useState<number | null>(() => Date.now() + 90 * 60 * 1000);
  const [length, setLength] = useState<OptionValue>(120 * 60 * 1000);
  const stop = () => setEnd(null);
  return (
    <Specimen name="EcoTimer">
      <EcoTimer
        targetTime={end}
        timerValue={length}
        onStopPress={stop}
        onStoppedTimer={stop}
        onChangeTimerValue={(_, value) => setLength(value)}
      />
      <EcoTimer timerValue={length} onChangeTimerValue={(_, value) => setLength(value)} />
      <EcoTimer disabled timerValue="none" />
      <EcoTimer isStarted />
    </Specimen>
  );
};

const size = height.mfl.thermostat.temperatureButton;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  square: { width: size, height: size, paddingVertical: 0 },
});
