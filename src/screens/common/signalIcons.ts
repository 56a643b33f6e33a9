import wifi0 from '@/assets/images/device/image_device_signal_wifi_0.svg';
import wifi1 from '@/assets/images/device/image_device_signal_wifi_1.svg';
import wifi2 from '@/assets/images/device/image_device_signal_wifi_2.svg';
import wifi3 from '@/assets/images/device/image_device_signal_wifi_3.svg';
import wifi4 from '@/assets/images/device/image_device_signal_wifi_4.svg';

/** Pictures of a signal, from none to full strength. */
export const RSSI_ICON = {
  RSSI_LEVEL_0: wifi0,
  RSSI_LEVEL_1: wifi1,
  RSSI_LEVEL_2: wifi2,
  RSSI_LEVEL_3: wifi3,
  RSSI_LEVEL_4: wifi4,
} as const;
