import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { DeviceRecord } from '@/api/device';
import { svgIcons, type IconKey } from '@/assets/icons';
import { orExample } from '@/examples';
import { NavigationService } from '@/platform/navigation';
import { GearButton } from '@/screens/common/GearButton';
import { Co2DeviceCard } from '@/screens/common/sensors/Co2DeviceCard';
import type { SensorTileProps } from '@/screens/common/sensors/SensorTile';
import { TouchDeviceCard } from '@/screens/common/sensors/TouchDeviceCard';
import { core } from '@/store/core';
import { CORE_CONSTANT } from '@/store/core/constant';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { H5, oneLine, Pressable, SvgUri } from '@/view/components/uiComponents';
import {
  borderWidth,
  iconContainerSize,
  iconSize,
  margin,
  padding,
  radius,
  smallestTarget,
} from '@/view/sizes';
import { lightTheme, ThemeContext, useTheme } from '@/view/theme';
import { useIsLargePrint } from '@/view/useFontScale';

import { getTouchIdsOfOrvel } from './deviceLists';

const { GAS_ALARM, ORVEL_M, ORVEL_3, TOUCH, CO2 } = CORE_CONSTANT.DEVICE.MODEL;

const getHub = orExample(core.selectors.device.getDevice, ({ mockHub }) => mockHub);

interface Props {
  deviceId: string;
  siteId?: string;
  editable?: boolean;
}

/** The card of a hub, with the sensors that are connected to it. */
export const HubCard = ({ deviceId, siteId, editable = false }: Props) => {
  const { colors } = useTheme();
  const hub = useSelector((state: AppState) => getHub(state, { siteId, deviceId }));
  const sensorIds = useSelector((state: AppState) =>
    getTouchIdsOfOrvel(state, { siteId, deviceId }),
  );
  const uiDebug = useSelector(domain.selectors.ui.getUiDebug);
  const row = <HubRow device={hub} editable={editable} uiDebug={uiDebug} />;
  // The grey of a hub without sensors is light in the dark theme too, and so its text is dark.
  if (!sensorIds.length) {
    return (
      <ThemeContext.Provider value={lightTheme}>
        <ListCard backgroundColor={NO_SENSORS}>{row}</ListCard>
      </ThemeContext.Provider>
    );
  }
  return (
    <ListCard backgroundColor={colors.background}>
      {row}
      {sensorIds.map((id) => (
        <SensorCardByModel
          key={id}
          siteId={siteId}
          deviceId={id}
          editable={editable}
          uiDebug={uiDebug}
        />
      ))}
    </ListCard>
  );
};

const NO_SENSORS = '#E5EBF3';

/** The frame of a group in the list of devices. */
export const ListCard = ({
  backgroundColor,
  children,
}: {
  backgroundColor?: string;
  children: ReactNode;
}) => {
  const { colors } = useTheme();
  return (
    <View style={[styles.card, { borderColor: colors.border, backgroundColor }]}>{children}</View>
  );
};

/** The first row of a card: an icon, a name, and a button that opens the settings. */
export const CardRow = ({
  icon,
  name,
  onPress,
  onSettingPress,
}: {
  icon?: ReactNode;
  name?: string;
  onPress?: () => void;
  onSettingPress?: () => void;
}) => {
  const isLarge = useIsLargePrint();
  // Rows without an icon are services. Their names are one long word, which can't be broken.
  const lines = isLarge && icon ? undefined : oneLine;
  const label = (
    <>
      {icon || !isLarge ? <View style={styles.icon}>{icon}</View> : null}
      <H5 bold {...lines} style={styles.text}>
        {name}
      </H5>
    </>
  );
  return (
    <View style={styles.row}>
      {onPress ? (
        <Pressable role="button" onPress={onPress} style={styles.name}>
          {label}
        </Pressable>
      ) : (
        <View style={styles.name}>{label}</View>
      )}
      {onSettingPress ? <GearButton name={name} onPress={onSettingPress} /> : null}
    </View>
  );
};

interface HubRowProps {
  device: Partial<DeviceRecord>;
  editable: boolean;
  uiDebug: boolean;
}

const HubRow = ({ device: { id = '', name, model = '' }, editable, uiDebug }: HubRowProps) => {
  const { colors } = useTheme();
  const onOrvelPress = () => NavigationService.navigate('OrvelDebug', { deviceId: id });
  return (
    <CardRow
      icon={
        <SvgUri
          svgXmlData={svgIcons[toDeviceIcon(model)]}
          width={iconSize.md}
          height={iconSize.md}
          // The gas alarm is a picture in colours of its own.
          fill={model !== GAS_ALARM && colors.text}
        />
      }
      name={name}
      onPress={uiDebug ? onOrvelPress : undefined}
      onSettingPress={
        editable
          ? () => NavigationService.push('EditDeviceSetting', { deviceId: id, model })
          : undefined
      }
    />
  );
};

const deviceIcons: Record<string, IconKey> = {
  [GAS_ALARM]: 'gasAlarmFront',
  [ORVEL_M]: 'cellularIcon',
  [ORVEL_3]: 'cellularIcon',
};
const toDeviceIcon = (model: string) => deviceIcons[model] ?? 'hubIcon';

const SensorCardByModel = (props: SensorTileProps) => {
  const { model } = useSelector((state: AppState) => core.selectors.device.getDevice(state, props));
  if (model === TOUCH) return <TouchDeviceCard {...props} />;
  return model === CO2 ? <Co2DeviceCard {...props} /> : null;
};

const styles = StyleSheet.create({
  card: {
    borderRadius: radius.default,
    borderWidth: borderWidth.default,
    padding: padding.horizontal.sm,
    gap: margin.vertical.sm,
  },
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: padding.horizontal.sm },
  name: {
    flex: 1,
    minHeight: Math.max(iconContainerSize.md, smallestTarget),
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.md,
    paddingLeft: padding.horizontal.card,
  },
  icon: { width: iconSize.md, alignItems: 'center' },
  text: { flex: 1 },
});
