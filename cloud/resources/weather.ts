import settings from '../../settings.local.json';
import type { Clock } from '../clock';
import { paramsOf, queryOf, Refusal, type CloudContext } from '../context';

/** Mean temperatures of the months, in degrees Celsius. */
const TEMPERATURES = [5.4, 6.1, 9.4, 14.3, 18.8, 21.9, 25.7, 26.9, 23.3, 18, 12.5, 8.4];

export const seeds = (clock: Clock) => {
  const temp = TEMPERATURES[new Date(clock.now()).getUTCMonth()]!;
  return { weather: { temp, humidity: temp > 20 ? 74 : 52, pm25: 11 } };
};

/** Weather and air quality, which come from services of other companies. */
export const routes = ({ app, getStore }: CloudContext) => {
  app.get('/weather/weather', async (request) => {
    const { appid, lat, lon, zip = '', units } = queryOf(request);
    if (appid !== settings.weather.appId) throw new Refusal(401);
    if (!/^\d{3}-\d{4},jp$/.test(zip) && !(Number(lat) && Number(lon))) throw new Refusal(400);
    const { temp: celsius, humidity } = getStore().weather;
    const temp = units === 'metric' ? celsius : celsius + 273.15;
    return {
      coord: { lat: Number(lat ?? 35.6), lon: Number(lon ?? 139.7) },
      main: { temp, humidity },
    };
  });
  app.get('/air/feed/:place/', async (request) => {
    if (queryOf(request).token !== settings.airQuality.token) throw new Refusal(401);
    if (!/^geo:-?[\d.]+;-?[\d.]+$/.test(paramsOf(request).place ?? '')) throw new Refusal(400);
    return { status: 'ok', data: { iaqi: { pm25: { v: getStore().weather.pm25 } } } };
  });
};
