import { useLayoutEffect, type RefObject } from 'react';
import type { Text } from 'react-native';

/** Browsers cut a long line. Ours is drawn smaller instead, as phones do. */
export const useShrinking = (text: RefObject<Text | null>, smallest: number) =>
  useLayoutEffect(() => {
    const line = text.current as unknown as HTMLElement;
    const observer = new ResizeObserver(() => {
      if (!line.clientWidth || line.scrollWidth <= line.clientWidth) return;
      // A pixel is spared: widths are told in whole ones, and a hair too much cuts the last word.
      const share = Number(line.style.zoom || 1) * ((line.clientWidth - 1) / line.scrollWidth);
      line.style.zoom = String(Math.max(smallest, share));
    });
    observer.observe(line);
    return () => {
      observer.disconnect();
      line.style.zoom = '';
    };
  });
