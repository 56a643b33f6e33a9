import { createSelector } from '@reduxjs/toolkit';

import type { SonyMflCustomState, SonyMflDeviceState } from '@/api/sonyMfl';

import type { CoreRoot } from '../../../core/state';
import { toCardId } from '../../cardId';
import { DOMAIN_CONSTANT } from '../../constant';
import { toOwnName } from '../appliance/ownName';
import type { ExternalRoot } from '../external/state';
import { createGroupSelectors, type CardState } from '../group';

export type SonyMflRoot = CoreRoot &
  ExternalRoot & {
    domain: {
      externalService: {
        sony_mfl: { card: CardState; state: { byDeviceId: Record<string, SonyMflDeviceState> } };
      };
    };
  };

interface LightProps {
  deviceId?: string;
}

const { TYPE, TYPE_PREFIX } = DOMAIN_CONSTANT.EXTERNAL_SERVICE;
const { SONY_MFL } = TYPE;

const { createCardList: _, ...groupSelectors } = createGroupSelectors(SONY_MFL);

const noRecord: Record<string, never> = {};

const getDeviceOptions = (state: SonyMflRoot) =>
  groupSelectors.getExternalOption(state).deviceOptions ?? noRecord;

const getDeviceState = (state: SonyMflRoot, { deviceId = '' }: LightProps) =>
  state.domain.externalService.sony_mfl.state.byDeviceId[deviceId]?.state ?? noRecord;

const getCustomState = (state: SonyMflRoot, light: LightProps): SonyMflCustomState =>
  getDeviceState(state, light).custom ?? noRecord;

export const sonyMflSelectors = {
  ...groupSelectors,
  getDeviceOptions,
  getDeviceState,
  getCustomState,
  getLightState: (
    state: SonyMflRoot,
    light: LightProps,
  ): NonNullable<SonyMflCustomState['light']> => getCustomState(state, light).light ?? noRecord,
  getThermostatState: (
    state: SonyMflRoot,
    light: LightProps,
  ): NonNullable<SonyMflCustomState['thermostat']> =>
    getCustomState(state, light).thermostat ?? noRecord,
  getAudioState: (
    state: SonyMflRoot,
    light: LightProps,
  ): NonNullable<SonyMflCustomState['audio']> => getCustomState(state, light).audio ?? noRecord,
  getCardList: createSelector(
    [groupSelectors.getItemList, getDeviceOptions],
    (items, deviceOptions) =>
      items.map(({ id, deviceId, nickname }) => ({
        type: SONY_MFL,
        id: toCardId(TYPE_PREFIX + SONY_MFL, id),
        deviceId: String(deviceId),
        name: toOwnName(deviceOptions[String(deviceId)]?.name) || String(nickname ?? ''),
      })),
  ),
};
