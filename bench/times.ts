import { untilQuiet, type Place, type Sign } from './browser';
import { withQuietPage, type QuietPage } from './quietPage';

const untilStands = (page: QuietPage, sign: Sign) =>
  page.evaluate((wanted) => benchStands(wanted), sign);

/** Milliseconds from opening the app on a phone that has never loaded it. */
export const firstStart = (place: Place, sign: Sign) =>
  withQuietPage(place, async (page) => {
    await page.slowDown();
    await page.open('/');
    return untilStands(page, sign);
  });

/** Milliseconds from opening the app anew. */
export const nextStart = (place: Place, sign: Sign) =>
  withQuietPage(place, async (page) => {
    await page.open('/');
    await untilStands(page, sign);
    await untilQuiet(page);
    await page.slowDown();
    await page.open('/');
    return untilStands(page, sign);
  });

/** Milliseconds from a press to the screen that it opens. `prepare` leads to where it is pressed. */
export const press = (
  place: Place,
  from: Sign,
  pressed: Sign,
  to: Sign,
  prepare?: (page: QuietPage) => Promise<unknown>,
) =>
  withQuietPage(place, async (page) => {
    await page.open('/');
    await untilStands(page, from);
    await prepare?.(page);
    await untilQuiet(page);
    await page.slowDown();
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
