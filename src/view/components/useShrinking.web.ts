import { useLayoutEffect, type RefObject } from 'react';
import type { Text } from 'react-native';

/**
 * Compares positions, because rounded widths would hide an excess of less than a pixel. 1/64 pixel
 * is enough to cut off the last word.
 */
const isTooLong = (line: HTMLElement) => {
  const text = document.createRange();
  text.selectNodeContents(line);
  return text.getBoundingClientRect().right > line.getBoundingClientRect().right + 0.001;
};

/** Makes a line smaller that is too long for its box, as phones do. Browsers would cut it off. */
export const useShrinking = (text: RefObject<Text | null>, smallest: number) =>
  useLayoutEffect(() => {
    const line = text.current as unknown as HTMLElement;
    const observer = new ResizeObserver(() => {
      if (!line.clientWidth || !isTooLong(line)) return;
      // Leaves one pixel free: browsers report rounded widths, and could cut off the last word.
      const share = Number(line.style.zoom || 1) * ((line.clientWidth - 1) / line.scrollWidth);
      line.style.zoom = String(Math.max(smallest, share));
    });
    observer.observe(line);
    return () => {
      observer.disconnect();
      line.style.zoom = '';
    };
  });
