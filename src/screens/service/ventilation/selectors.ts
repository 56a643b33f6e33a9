import { createSensorDataMap } from '../dayData/selectors';
import { toAirDay } from './airDay';

export const getSensorDataMap = createSensorDataMap((_, data, selectedDate) =>
  toAirDay(data, selectedDate / 1000),
);
