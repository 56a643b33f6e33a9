import { svgIcons } from '@/assets/icons';
import { SvgUri } from '@/view/components/uiComponents';
import { useTheme } from '@/view/theme';

/** The icon for points, in the text colour. */
export const Coin = ({ size }: { size: number }) => {
  const { colors } = useTheme();
  return <SvgUri svgXmlData={svgIcons.coinPoint} width={size} height={size} fill={colors.text} />;
};
