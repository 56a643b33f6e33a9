interface Numbering {
  deviceModelOptionByModel?: Record<string, { sequenceNumber?: number | null }>;
  model: string;
  deviceList?: readonly { name?: string }[];
  deviceNamePrefix: string;
}

/** Returns the highest number that the default names of a model's devices have used. */
export const getCurrentDeviceSequenceNumber = ({
  deviceModelOptionByModel = {},
  model,
  deviceList = [],
  deviceNamePrefix,
}: Numbering): number => {
  const stored = deviceModelOptionByModel[model]?.sequenceNumber;
  if (typeof stored === 'number') return stored;
  const numbers = deviceList
    .filter(({ name = '' }) => name.startsWith(deviceNamePrefix))
    .map(({ name = '' }) => name.slice(deviceNamePrefix.length))
    .filter((rest) => /^\d+$/.test(rest))
    .map(Number);
  return Math.max(0, ...numbers);
};
