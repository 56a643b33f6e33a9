import { hd, hp, wd, windowSize, wp } from './sizes';

jest.mock('react-native-safe-area-context', () => ({
  initialWindowMetrics: { insets: { top: 44, bottom: 34, left: 0, right: 0 } },
}));

const usable = windowSize.height - 44 - 34;
const onPixel = (length: number) => Math.round(length * 2) / 2;

test("scales heights to the window without the system's bars, and widths to the window", () => {
  expect(hp(100)).toBe(usable);
  expect(hd(748)).toBe(usable);
  expect(wd(375)).toBe(windowSize.width);
});

test('returns at least one pixel, unless the size is 0', () => {
  expect(hp(0.001)).toBe(0.5);
  expect(hp(0)).toBe(0);
});

test('converts points to a percentage with two decimals, and rounds to whole pixels', () => {
  expect(hd(8)).toBe(onPixel((usable * 1.07) / 100));
  expect(wd(8)).toBe(wp(2.13));
  expect(hd(300)).toBe(onPixel((usable * 40.11) / 100));
});
