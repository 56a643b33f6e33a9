interface Numbering {
  deviceModelOptionByModel?: Record<string, { sequenceNumber?: number | null }>;
  model: string;
  deviceList?: readonly { name?: string }[];
  deviceNamePrefix: string;
}

/** The highest number in use for the names of new devices. */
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
