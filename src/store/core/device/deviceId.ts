export interface DeviceProps {
  siteId?: string;
  deviceId?: string;
  device?: { id?: string };
  route?: { params?: { deviceId?: string } };
}

/** The device that a screen is about. */
export const getDeviceId = (_: unknown, props?: DeviceProps): string | null =>
  props?.deviceId ?? props?.route?.params?.deviceId ?? props?.device?.id ?? null;
