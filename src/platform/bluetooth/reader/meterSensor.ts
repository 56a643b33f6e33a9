/** The sensor that comes with an electricity meter. It sends the high byte of a number first. */
export const METER_SENSOR = {
  NAME: 'ensensor_',
  SENSORS: {
    UUID: '3526797E-448B-4BBB-9145-C5083E0E09DC',
    TEMPERATURE: '2A6E',
    HUMIDITY: '2A6F',
    ILLUMINANCE: '74C3FE9D-25B2-4903-8DCD-680E5EF0A6B3',
    ACCELEROMETER: '71EF0979-0E2C-4A55-8D3C-78083869FAE6',
  },
  BATTERY: { UUID: '180F', BATTERY_LEVEL: '2A19' },
} as const;
