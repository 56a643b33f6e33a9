import { until } from '@/store/testing/signedIn';

import { restartOnTimeZoneChange } from './restartOnTimeZoneChange';

declare const expo: { reloadAppAsync?: () => Promise<void> };

let mockTimeZone = 'Europe/London';
jest.mock('expo-localization', () => ({ getCalendars: () => [{ timeZone: mockTimeZone }] }));
jest.mock('@/platform/device/timeZone', () => jest.requireActual('../platform/device/timeZone.ts'));

const pause = () => new Promise((resolve) => setTimeout(resolve, 50));

test('restarts once when the member returns to the app in another time zone', async () => {
  const restart = jest.fn(async () => {});
  expo.reloadAppAsync = restart;
  const { appState } = lumadexLevers;
  restartOnTimeZoneChange();
  appState.set('background');
  appState.set('active');
  mockTimeZone = 'Asia/Tokyo';
  appState.set('background');
  await pause();
  expect(restart).not.toHaveBeenCalled();

  appState.set('active');
  appState.set('inactive');
  appState.set('active');
  await until(() => restart.mock.calls.length);
  await pause();
  expect(restart).toHaveBeenCalledTimes(1);
});
