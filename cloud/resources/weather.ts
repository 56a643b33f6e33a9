import settings from '../../settings.local.json';
import { paramsOf, queryOf, Refusal, type CloudContext } from '../context';

/** The weather and the air, as services of others tell them. */
export const weather = ({ app, getStore }: CloudContext) => {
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
