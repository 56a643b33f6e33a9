import { createSelector } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector, useStore } from 'react-redux';

import type { DeviceRecord } from '@/api/device';
import { orExample } from '@/examples';
import { NavigationService } from '@/platform/navigation';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { TouchDeviceCard } from '@/screens/common/sensors/TouchDeviceCard';
import { useLoadDevices } from '@/screens/common/useLoadDevices';
import { core } from '@/store/core';
import { getSettingConstant } from '@/store/core/device/models';
import type { AppState } from '@/store/createAppStore';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { t } from '@/translations';
import type { OptionValue } from '@/view/components/form/options';
import { CheckboxList } from '@/view/components/formComponents';
import { BottomButton, Subheading, ThemeView } from '@/view/components/uiComponents';
import { LoadView } from '@/view/screen/LoadView';
import { useDialogs } from '@/view/screen/useDialogs';
import { useSend } from '@/view/screen/useSend';
import { margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { sortByName } from './list/deviceLists';

const getDevice = orExample(core.selectors.device.getDevice, ({ mockHub }) => mockHub);
const getTouchListOfOrvel = orExample(
  core.selectors.device.getTouchListOfOrvel,
  ({ mockSensors }) => mockSensors,
);

const getConnectableTouchList = createSelector(getTouchListOfOrvel, sortByName);

const navigateDeviceList = () => NavigationService.navigate('SettingDeviceList');

type Props = ScreenProps<RouteParams['MappingSetting']>;

/** Connects sensors to a hub. Another hub opens in the same screen, with its own selection. */
export const MappingSetting = (props: Props) => (
  <HubMapping key={props.route.params?.deviceId} {...props} />
);

/** The request replaces all of the hub's sensors, so the list has to be up to date. */
const HubMapping = (props: Props) => {
  const load = useLoadDevices();
  const isKnown = !load.isLoading && !load.hasFailed;
  return (
    <ThemeView>
      <LoadView load={load} empty={!isKnown && ''}>
        <Mapping {...props} />
      </LoadView>
    </ThemeView>
  );
};

/** The hub's sensors are selected at first, so this is rendered once they are known. */
const Mapping = ({ route }: Props) => {
  const dispatch = useAppDispatch();
  const { getState } = useStore<AppState>();
  const { tell } = useDialogs();
  const hub = useSelector((state: AppState) => getDevice(state, { route }));
  const touchList = useSelector((state: AppState) => getTouchListOfOrvel(state, { route }));
  const connectableTouchList = useSelector((state: AppState) =>
    getConnectableTouchList(state, { route }),
  );
  /** The hub's sensors when the member last saw them. */
  const [before, setBefore] = useState(() => getLinkedTouchs(touchList, hub.id));
  const [linkedTouchs, setLinkedTouchs] = useState(before);
  const maximumNumber = getSettingConstant(hub.model).MAXIMUM_NUMBER_OF_ATTACHED_SENSOR_TO_DEVICE;

  const showNoSensor = useEffectEvent(async () => {
    if (touchList.length) return;
    await tell({
      type: 'error',
      title: t('There is no sensor'),
      content: t('There is no sensor to connect. Please add the sensor first.'),
      closeLabel: t('Go to sensor top screen'),
    });
    navigateDeviceList();
  });
  useEffect(() => void showNoSensor(), []);

  const onChangeValue = (_: unknown, values: OptionValue[]) => {
    const isFewer = values.length < linkedTouchs.length;
    if (isFewer || values.length <= maximumNumber) return setLinkedTouchs(values.map(String));
    void tell({
      type: 'error',
      title: t('Maximum number of connected touch.(title)'),
      content: t('Maximum number of connected touch.', { maximumNumber }),
    });
  };

  const tellResult = (isDone: boolean) =>
    tell({
      type: isDone ? 'ok' : 'error',
      title: t('Complete setting to connect'),
      content: t(
        isDone ? 'Setting to connect with touch is completed' : 'Failed to connect with touch',
      ),
    });
  const connection = useSend({
    send: async (ticked: string[]) => {
      await dispatch(awaited(core.actions.device.fetchDevices.request(hub.siteId ?? '')));
      const { siteId, id } = getDevice(getState(), { route });
      // With an incomplete list the hub would lose its other sensors.
      if (!siteId || !id) throw new Error('The hub is missing in the list of devices');
      const sensors = getTouchListOfOrvel(getState(), { route });
      // Keeps, and then shows, what another phone has connected or disconnected since then.
      const carried = getLinkedTouchs(sensors, id);
      const others = carried.filter((sensor) => !before.includes(sensor));
      const own = ticked.filter((sensor) => carried.includes(sensor) || !before.includes(sensor));
      const attachDeviceIds = [...new Set([...own, ...others])];
      setBefore(carried);
      setLinkedTouchs(attachDeviceIds);
      const detachDeviceIds = toDetachDeviceIds(sensors, attachDeviceIds);
      const change = { siteId, id, attachDeviceIds, detachDeviceIds, force: true };
      await dispatch(core.actions.device.attachDevice.request(change));
      return attachDeviceIds;
    },
    done: (attached) => {
      setBefore(attached);
      return tellResult(true);
    },
    failed: () => tellResult(false),
  });

  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <Subheading center>
          {t('Select a sensor to connect to hub name (up to max attacted sensors)', {
            hubName: hub.name ?? '',
            maxAttachedSensors: maximumNumber,
          })}
        </Subheading>
        <MappingSensorList
          sensors={connectableTouchList}
          linkedTouchs={linkedTouchs}
          onChangeValue={onChangeValue}
        />
      </ScrollView>
      <BottomButton
        cancelLabel={t('Go to sensor top screen')}
        confirmLabel={t('To connect')}
        onCancelPress={navigateDeviceList}
        onConfirmPress={() => connection.send(linkedTouchs)}
      />
    </>
  );
};

/** Returns the ids of the hub's sensors. Sensors of a deleted hub still name that hub. */
const getLinkedTouchs = (sensors: readonly DeviceRecord[], hubId?: string) =>
  sensors.filter(({ parentId }) => parentId && parentId === hubId).map(({ id }) => id);

const toDetachDeviceIds = (sensors: readonly DeviceRecord[], linkedTouchs: readonly string[]) =>
  sensors.map(({ id }) => id).filter((id) => !linkedTouchs.includes(id));

interface ListProps {
  sensors: readonly DeviceRecord[];
  linkedTouchs: readonly string[];
  onChangeValue: (category: 'linkedTouchs', values: OptionValue[]) => void;
}

const MappingSensorList = ({ sensors, linkedTouchs, onChangeValue }: ListProps) => {
  const { colors } = useTheme();
  return (
    <CheckboxList
      list={sensors}
      value={linkedTouchs}
      category="linkedTouchs"
      visibleListItem={false}
      onChangeValue={onChangeValue}
      bottom={({ item, onChangeValues }) => {
        const selected = linkedTouchs.includes(item.id);
        return (
          <TouchDeviceCard
            deviceId={item.id}
            selected={selected}
            color={selected ? colors.onPrimary : undefined}
            style={[styles.sensor, selected && { backgroundColor: colors.primary }]}
            onPress={onChangeValues}
          />
        );
      }}
    />
  );
};

const styles = StyleSheet.create({
  page: { padding: padding.horizontal.card, gap: margin.vertical.lg },
  sensor: { borderRadius: 0 },
});
