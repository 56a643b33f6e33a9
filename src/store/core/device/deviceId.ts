export interface DeviceProps {
  siteId?: string;
  deviceId?: string;
  device?: { id?: string };
  route?: { params?: { deviceId?: string } };
}

/** Returns the id of the device that a screen shows. */
export const getDeviceId = (_: unknown, props?: DeviceProps): string | null =>
  props?.deviceId ?? props?.route?.params?.deviceId ?? props?.device?.id ?? null;
