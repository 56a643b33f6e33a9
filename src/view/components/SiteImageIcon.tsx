import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import { svgIcons } from '@/assets/icons';
import { selector } from '@/store/core/site/selectors';
import type { CoreRoot } from '@/store/core/state';

import { hp } from '../sizes';
import { useTheme } from '../theme';
import { Image } from './Image';
import { SvgUri } from './SvgUri';

interface Props {
  siteId?: string;
  /** Shown before the home's own picture. */
  imageSource?: { uri?: string };
  /** The diameter. */
  size?: number;
  iconSize?: number;
  style?: StyleProp<ViewStyle>;
}

const BORDER = hp(0.27);

/** The picture of a home as a disc. */
export const SiteImageIcon = ({
  siteId,
  imageSource,
  size = hp(5.35),
  iconSize = hp(3.74),
  style,
}: Props) => {
  const { colors } = useTheme();
  const stored = useSelector((state: CoreRoot) => selector.getSiteImage(state, { siteId }));
  const { uri } = imageSource ?? stored;
  const disc = {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderColor: colors.surface,
    backgroundColor: uri ? colors.background : colors.primary,
  };
  return (
    <View style={[styles.disc, disc, style]}>
      {uri ? (
        <Image source={{ uri }} style={StyleSheet.absoluteFill} contentFit="cover" />
      ) : (
        <SvgUri
          svgXmlData={svgIcons.face}
          width={iconSize}
          height={iconSize}
          fill={colors.onPrimary}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: BORDER,
    overflow: 'hidden',
  },
});
