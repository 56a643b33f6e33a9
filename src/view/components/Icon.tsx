import { svgIcons, type IconKey } from '@/assets/icons';

import { iconSize } from '../sizes';
import { useTheme } from '../theme';
import { SvgUri, type SvgUriProps } from './SvgUri';

interface Props extends Pick<SvgUriProps, 'style'> {
  name: IconKey;
  size?: number;
  color?: string;
}

/** One of the app's small pictures, in one colour. */
export const Icon = ({ name, size = iconSize.xs, color, style }: Props) => {
  const { colors } = useTheme();
  return (
    <SvgUri
      svgXmlData={svgIcons[name]}
      width={size}
      height={size}
      fill={color ?? colors.text}
      style={style}
    />
  );
};
