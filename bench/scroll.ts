import type { Page } from '@playwright/test';

import { slowDown } from './browser';

const SPEED = 8000;

/** Scrolls quickly from top to bottom, and returns the percentage of frames that came in time. */
export const measureSmoothFrames = async (page: Page) => {
  const session = await slowDown(page);
  const distance = await page.evaluate(() => {
    const heights = [...document.querySelectorAll('*')].map(
      ({ scrollHeight, clientHeight }) => scrollHeight - clientHeight,
    );
    return Math.max(...heights);
  });
  const frames = page.evaluate(
    (duration) =>
      new Promise<number[]>((resolve) => {
        const times: number[] = [];
        const note = (time: number) => {
          times.push(time);
          if (time - times[0]! < duration) requestAnimationFrame(note);
          else resolve(times);
        };
        requestAnimationFrame(note);
      }),
    (distance / SPEED) * 1000,
  );
  await session.send('Input.synthesizeScrollGesture', {
    x: 180,
    y: 400,
    yDistance: -distance,
    speed: SPEED,
    gestureSourceType: 'touch',
    preventFling: true,
  });
  const times = await frames;
  const gaps = times.slice(1).map((time, index) => time - times[index]!);
  // Frame times are rounded. After a missed frame, the gap is about twice as long.
  const inTime = gaps.filter((gap) => gap < 16.7 * 1.5).length;
  return (100 * inTime) / gaps.length;
};
