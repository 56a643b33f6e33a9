import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { TouchDeviceCard } from '@/screens/common/sensors/TouchDeviceCard';
import { getSettingConstant } from '@/store/core/device/models';
import { t } from '@/translations';
import { toggleValue } from '@/view/components/form/options';
import {
  ActiveButton,
  oneLine,
  Paragraph,
  SelectTab,
  Subheading,
  SvgUri,
  Touchable,
} from '@/view/components/uiComponents';
import { useDialogs } from '@/view/screen/useDialogs';
import {
  borderWidth,
  hd,
  iconSize,
  margin,
  padding,
  radius,
  smallestTarget,
  wd,
} from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { chooseHub, chooseSensors, type HubChoice } from './sensorChoice';

interface Props {
  orvels: readonly HubChoice[];
  /** "radio": one sensor only. */
  type?: string;
  onChangeValue: (orvels: readonly HubChoice[]) => void;
}

/** Selects the sensors of a service, all from one hub. */
export const SensorSetting = ({ orvels, type, onChangeValue }: Props) => {
  const { colors } = useTheme();
  const { choose } = useDialogs();
  const { tell } = useDialogs();
  const chosen = orvels.find(({ checked }) => checked);

  const tellLimit = (maximumNumber: number) =>
    void tell({
      type: 'error',
      title: t('Maximum number of selections exceeded.(title)'),
      content: t('Maximum number of selections exceeded.', { maximumNumber }),
    });

  const open = async () => {
    const next = await choose({
      title: t('Target sensors'),
      confirmLabel: t('Setting'),
      start: orvels,
      renderChoice: (value, change) => (
        <SensorSelector
          orvels={value}
          onHubPress={(id) => change(chooseHub(orvels, value, id))}
          onSensorPress={(hub, id) => {
            const ids = hub.mappedSensors.map((sensor) => sensor.id);
            const old = hub.mappedSensors.filter(({ checked }) => checked).map((one) => one.id);
            const wanted = type === 'radio' ? [id] : toggleValue(ids, old, id).map(String);
            const limit = getSettingConstant(hub.model).MAXIMUM_NUMBER_OF_TARGET_SENSORS_TO_RULE;
            if (wanted.length > limit) tellLimit(limit);
            else change(chooseSensors(value, hub.id, wanted));
          }}
        />
      ),
    });
    if (next) onChangeValue(next);
  };

  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <Subheading bold style={styles.title}>
          {t('Target sensors')}
        </Subheading>
        <ActiveButton
          label={t('Sensor setting')}
          height={smallestTarget}
          onPress={() => void open()}
        />
      </View>
      <View style={[styles.selected, { borderColor: colors.border }]}>
        {chosen?.mappedSensors
          .filter(({ checked }) => checked)
          .map(({ id, name }) => (
            <Paragraph key={id}>{name}</Paragraph>
          ))}
      </View>
    </View>
  );
};

interface SelectorProps {
  orvels: readonly HubChoice[];
  onHubPress: (id: string) => void;
  onSensorPress: (hub: HubChoice, id: string) => void;
}

const SensorSelector = ({ orvels, onHubPress, onSensorPress }: SelectorProps) => {
  const { colors } = useTheme();
  const first = orvels.findIndex(({ checked }) => checked);
  return (
    <SelectTab
      scrollable
      initialIndex={Math.max(0, first)}
      containerStyle={styles.asHigh}
      routeStyle={styles.asHigh}
      renderTabBar={({ focused, index, onChangeTab }) => (
        <HubTabBar
          name={orvels[index]!.name}
          focused={focused}
          onPress={() => {
            onChangeTab(index);
            onHubPress(orvels[index]!.id);
          }}
        />
      )}
    >
      {orvels.map((hub) => (
        <View key={hub.id} style={styles.card}>
          <Subheading bold color={hub.checked ? colors.primary : colors.caption}>
            {hub.name}
          </Subheading>
          <Paragraph>
            {t('Select the target sensor from the sensors connected to the hub.', {
              hub: hub.name,
            })}
          </Paragraph>
          {hub.mappedSensors.map(({ id, checked = false }) => (
            <TouchDeviceCard
              key={id}
              deviceId={id}
              selected={checked}
              color={checked ? colors.onPrimary : undefined}
              style={[
                { borderColor: colors.border },
                checked && { backgroundColor: colors.primary },
              ]}
              onPress={() => onSensorPress(hub, id)}
            />
          ))}
        </View>
      ))}
    </SelectTab>
  );
};

interface TabProps {
  name: string;
  focused: boolean;
  onPress: () => void;
}

const HubTabBar = ({ name, focused, onPress }: TabProps) => {
  const { colors } = useTheme();
  const color = focused ? colors.onPrimary : colors.text;
  return (
    <View>
      <Touchable
        role="tab"
        aria-selected={focused}
        accessibilityLabel={name}
        onPress={onPress}
        style={[styles.tab, { backgroundColor: focused ? colors.primary : colors.surface }]}
      >
        <SvgUri svgXmlData={svgIcons.hubIcon} height={iconSize.sm} fill={color} />
        <Paragraph bold {...oneLine} color={color} style={styles.title}>
          {name}
        </Paragraph>
      </Touchable>
      <View style={[styles.arrow, focused && { borderTopColor: colors.primary }]} />
    </View>
  );
};

const ARROW = hd(8);

const styles = StyleSheet.create({
  column: { gap: margin.vertical.md },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1 },
  selected: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: margin.horizontal.lg,
    minHeight: smallestTarget,
    padding: padding.horizontal.md,
    borderWidth: borderWidth.default,
    borderRadius: radius.sm,
  },
  asHigh: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' },
  card: { gap: margin.vertical.md, paddingTop: padding.vertical.md },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.md,
    maxWidth: wd(160),
    minHeight: smallestTarget,
    paddingHorizontal: padding.horizontal.card,
    borderRadius: radius.sm,
  },
  arrow: {
    alignSelf: 'center',
    borderTopWidth: ARROW,
    borderLeftWidth: ARROW,
    borderRightWidth: ARROW,
    borderColor: 'transparent',
  },
});
