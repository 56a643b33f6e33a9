import { StyleSheet, View } from 'react-native';

import type { DeviceRecord } from '@/api/device';
import { svgIcons } from '@/assets/icons';
import { CORE_CONSTANT } from '@/store/core/constant';
import { t } from '@/translations';
import { RadioList } from '@/view/components/formComponents';
import { Paragraph, SvgUri } from '@/view/components/uiComponents';
import { hd, margin, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

const { ORVEL, ORVEL_M, ORVEL_3, GAS_ALARM } = CORE_CONSTANT.DEVICE.MODEL;

const PICTURES: Partial<Record<string, string>> = {
  [ORVEL]: svgIcons.hubSide,
  [ORVEL_M]: svgIcons.cellularPlain,
  [ORVEL_3]: svgIcons.cellularPlain,
  [GAS_ALARM]: svgIcons.gasAlarmSide,
};

interface Props {
  orvelId: string | null;
  initialModel?: string;
  connectableDeviceList: readonly DeviceRecord[];
  onChangeValue: (orvelId: string) => void;
}

/** Selects the hub of the service. */
export const HubSetting = ({
  orvelId,
  initialModel,
  connectableDeviceList,
  onChangeValue,
}: Props) => {
  const { colors } = useTheme();
  return (
    <View style={styles.column}>
      <View style={[styles.bar, { backgroundColor: colors.primary }]} />
      <Paragraph>
        {t('Select the device for which you want to set up the orvel service.', {
          deviceName: t(initialModel === ORVEL ? 'ORVEL Hub' : 'Target device'),
        })}
      </Paragraph>
      <RadioList
        list={connectableDeviceList}
        labelKey="name"
        value={orvelId}
        onChangeValue={(_, id) => onChangeValue(String(id))}
        selectedColor={colors.primary}
        titleStyle={styles.name}
        left={({ model }) => (
          <View style={styles.picture}>
            {PICTURES[model] ? <SvgUri svgXmlData={PICTURES[model]} height={hd(40)} /> : null}
          </View>
        )}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: margin.vertical.md },
  bar: { height: hd(2) },
  name: { fontWeight: 'bold' },
  picture: { width: wd(40), alignItems: 'center' },
});
