/** A hub with its sensors. `checked` marks the selected hub and its selected sensors. */
export interface HubChoice {
  id: string;
  name: string;
  model?: string;
  checked?: boolean;
  mappedSensors: { id: string; name: string; checked?: boolean }[];
}

/** Selects a hub without sensors. Only the hub that was selected at first gets its own back. */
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
