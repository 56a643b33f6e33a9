import { appState } from '@/platform/appState';
import { readTimeZone } from '@/platform/device/timeZone';

import { restartApp } from './restartApp';

/**
 * Restarts the app when the member returns to it in another time zone: the JavaScript engine of
 * phones reads the time zone only at the start, and would show all times in the former one.
 */
export const restartOnTimeZoneChange = () => {
  let timeZone = readTimeZone();
  appState.addListener((state) => {
    if (state !== 'active' || readTimeZone() === timeZone) return;
    timeZone = readTimeZone();
    restartApp().catch(() => {});
  });
};
