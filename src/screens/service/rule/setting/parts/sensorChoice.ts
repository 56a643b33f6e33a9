/** A hub with its sensors. At most one is chosen, and with it the sensors to watch. */
export interface HubChoice {
  id: string;
  name: string;
  model?: string;
  checked?: boolean;
  mappedSensors: { id: string; name: string; checked?: boolean }[];
}

/** Another hub begins without sensors, but the one that was chosen at first brings its own back. */
export const chooseHub = (
  first: readonly HubChoice[],
  now: readonly HubChoice[],
  hubId: string,
): readonly HubChoice[] => {
  const isChosen = (hubs: readonly HubChoice[]) =>
    hubs.some(({ id, checked }) => checked && id === hubId);
  if (isChosen(now)) return now;
  return isChosen(first) ? first : chooseSensors(now, hubId, []);
};

export const chooseSensors = (
  hubs: readonly HubChoice[],
  hubId: string,
  sensorIds: readonly string[],
): readonly HubChoice[] =>
  hubs.map((hub) => ({
    ...hub,
    checked: hub.id === hubId,
    mappedSensors: hub.mappedSensors.map((sensor) => ({
      ...sensor,
      checked: hub.id === hubId && sensorIds.includes(sensor.id),
    })),
  }));
