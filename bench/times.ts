import { slowDown, withPhone, type Place, type Sign } from './browser';
import { untilQuiet } from './household';

/** Milliseconds from opening the app on a phone that has never loaded it. */
export const firstStart = (place: Place, sign: Sign) =>
  withPhone(place, async (page) => {
    await slowDown(page);
    await page.goto('/', { waitUntil: 'commit' });
    return page.evaluate((wanted) => benchStands(wanted), sign);
  });

/** Milliseconds from opening the app anew. */
export const nextStart = (place: Place, sign: Sign) =>
  withPhone(place, async (page) => {
    await page.goto('/');
    await page.evaluate((wanted) => benchStands(wanted), sign);
    await page.waitForLoadState('networkidle');
    await slowDown(page);
    await page.reload({ waitUntil: 'commit' });
    return page.evaluate((wanted) => benchStands(wanted), sign);
  });

/** Milliseconds from a press to the screen that it opens. */
export const press = (place: Place, from: Sign, pressed: Sign, to: Sign) =>
  withPhone(place, async (page) => {
    await page.goto('/');
    await page.evaluate((wanted) => benchStands(wanted), from);
    await untilQuiet(page);
    await slowDown(page);
    return page.evaluate(
      async ([{ selector, text }, wanted]) => {
        const all = [...document.querySelectorAll<HTMLElement>(selector)];
        const start = performance.now();
        all.find((element) => new RegExp(text).test(element.textContent))?.click();
        return (await benchStands(wanted)) - start;
      },
      [pressed, to] as const,
    );
  });
