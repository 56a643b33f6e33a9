import { untilQuiet, type Place, type Sign } from './browser';
import { withUninstrumentedPage, type QuietPage } from './uninstrumentedPage';

const untilStands = (page: QuietPage, sign: Sign) =>
  page.evaluate((wanted) => benchStands(wanted), sign);

/** Milliseconds from opening the app on a phone that has never loaded it. */
export const firstStart = (place: Place, sign: Sign) =>
  withUninstrumentedPage(place, async (page) => {
    await page.slowDown();
    await page.open('/');
    return untilStands(page, sign);
  });

/** Milliseconds from opening the app anew. */
export const nextStart = (place: Place, sign: Sign) =>
  withUninstrumentedPage(place, async (page) => {
    await page.open('/');
    await untilStands(page, sign);
    await untilQuiet(page);
    await page.slowDown();
    await page.open('/');
    return untilStands(page, sign);
  });
