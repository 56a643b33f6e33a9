import type { IconKey } from '@/assets/icons';
import type { TextKey } from '@/translations';
import { palette } from '@/view/palette';

export type SensorType = 'temperature' | 'humidity' | 'magnetic';

interface LegendEntry {
  type: SensorType;
  label: TextKey;
  icon: IconKey;
  color: string;
}

/** The colours of temperature and humidity can be told apart by everybody. */
export const sensorColors: Record<SensorType, string> = {
  temperature: palette.sWarning,
  humidity: palette.base,
  magnetic: palette.grey850,
};

export const sensorLegend: readonly LegendEntry[] = [
  { type: 'temperature', label: 'Temperature', icon: 'line', color: sensorColors.temperature },
  { type: 'humidity', label: 'Humidity', icon: 'line', color: sensorColors.humidity },
  { type: 'magnetic', label: 'Magnetic', icon: 'magnetic', color: sensorColors.magnetic },
];
