import { hd, hp, wd, windowSize, wp } from './sizes';

jest.mock('react-native-safe-area-context', () => ({
  initialWindowMetrics: { insets: { top: 44, bottom: 34, left: 0, right: 0 } },
}));

const usable = windowSize.height - 44 - 34;
const onPixel = (length: number) => Math.round(length * 2) / 2;

test('heights are shares of what the system leaves to the app', () => {
  expect(hp(100)).toBe(usable);
  expect(hd(748)).toBe(usable);
  expect(wd(375)).toBe(windowSize.width);
});

test('the thinnest line can be seen on any phone', () => {
  expect(hp(0.001)).toBe(0.5);
  expect(hp(0)).toBe(0);
});

test('points become a percentage of two decimals, on whole pixels', () => {
  expect(hd(8)).toBe(onPixel((usable * 1.07) / 100));
  expect(wd(8)).toBe(wp(2.13));
  expect(hd(300)).toBe(onPixel((usable * 40.11) / 100));
});
