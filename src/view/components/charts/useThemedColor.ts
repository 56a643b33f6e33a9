import { useTheme } from '@/view/theme';

/** Returns a function that makes the colours of lines and labels lighter in the dark theme. */
export const useThemedColor = () => {
  const { dark } = useTheme();
  return <Colour>(colour: Colour) => (dark ? lighten(colour) : colour);
};

const lighten = <Colour>(colour: Colour) => {
  if (typeof colour !== 'string' || !/^#[\da-f]{6}$/i.test(colour)) return colour;
  const channels = [1, 3, 5].map((index) => parseInt(colour.slice(index, index + 2), 16));
  return `rgb(${channels.map((channel) => Math.round(0.35 * channel + 0.65 * 255)).join(', ')})`;
};
