import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import { svgIcons } from '@/assets/icons';
import familyPicture from '@/assets/images/service/mock/family.svg';
import { env } from '@/config/env';
import { selector } from '@/store/core/site/selectors';
import type { CoreRoot } from '@/store/core/state';

import { hp } from '../sizes';
import { useTheme } from '../theme';
import { Image } from './Image';
import { shadowStyle } from './shadowStyle';
import { SvgUri } from './SvgUri';

interface Props {
  siteId?: string;
  /** Replaces the home's own picture, even if `uri` is missing. */
  imageSource?: { uri?: string };
  /** SVG markup, shown instead of a home's picture. */
  icon?: string;
  /** The diameter. */
  size?: number;
  iconSize?: number;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ViewStyle>;
}

/** A home's picture in a circle, or a face icon if there is none or it can't be loaded. */
export const SiteImageIcon = ({
  siteId,
  imageSource,
  icon,
  size = hp(5.35),
  iconSize = hp(3.74),
  style,
  imageStyle,
}: Props) => {
  const { colors } = useTheme();
  const stored = useSelector((state: CoreRoot) => selector.getSiteImage(state, { siteId }));
  const { uri } = imageSource ?? stored;
  const [failed, setFailed] = useState<string>();
  const isThere = !icon && !!uri && uri !== failed;
  const source = env.isMockMode ? familyPicture : isThere ? { uri } : null;

  const circle = { width: size, height: size, borderRadius: size / 2 };
  const shadow = shadowStyle({
    shadowColor: colors.shadow,
    shadowOffset: { height: 0 },
    shadowRadius: 1,
  });
  const ground = source || icon ? colors.background : colors.primary;
  return (
    <View style={[styles.container, style]}>
      <View style={[circle, shadow, { backgroundColor: ground }]}>
        <View
          style={[
            styles.disc,
            circle,
            !icon && { borderWidth: hp(0.27), borderColor: colors.surface },
            imageStyle,
          ]}
        >
          {source ? (
            <Image
              source={source}
              style={StyleSheet.absoluteFill}
              contentFit="cover"
              onError={() => setFailed(uri)}
            />
          ) : (
            <SvgUri
              svgXmlData={icon ?? svgIcons.face}
              width={iconSize}
              height={iconSize}
              fill={icon ? colors.text : colors.onPrimary}
            />
          )}
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
