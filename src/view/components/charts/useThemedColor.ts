import { useTheme } from '@/view/theme';

/** Lines and labels keep their colours on white. On a dark ground the same have to be lighter. */
export const useThemedColor = () => {
  const { dark } = useTheme();
  return <Colour>(colour: Colour) => (dark ? lighten(colour) : colour);
};

const lighten = <Colour>(colour: Colour) => {
  if (typeof colour !== 'string' || !/^#[\da-f]{6}$/i.test(colour)) return colour;
  const channels = [1, 3, 5].map((index) => parseInt(colour.slice(index, index + 2), 16));
  return `rgb(${channels.map((channel) => Math.round(0.35 * channel + 0.65 * 255)).join(', ')})`;
};
