import type { ComponentType } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import guide from '@/assets/energyservice/images/nolwe_icon.svg';
import { H3 } from '@/view/components/energyservice/typography';
import { Image, type TypographyProps } from '@/view/components/uiComponents';
import { energyServiceColors as colors } from '@/view/energyServiceColors';
import { BORDER, PADDING } from '@/view/energyServiceSizes';
import { hd, wd } from '@/view/sizes';
import { useIsLargePrint } from '@/view/useFontScale';

interface Props {
  label: string;
  labelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  textComponent?: ComponentType<TypographyProps>;
}

/** A heading on a coloured band. */
export const Label = ({ label, labelStyle, containerStyle, textComponent: Text = H3 }: Props) => (
  <View style={[styles.band, containerStyle]}>
    <Text bold center role="heading" style={[styles.label, labelStyle]}>
      {label}
    </Text>
  </View>
);

/** A heading on a band, beside the guide's picture. In large print, the picture is above it. */
export const NolweIconLabel = ({
  label,
  labelStyle,
  containerStyle,
  textComponent: Text = H3,
  iconSize = wd(80),
}: Props & { iconSize?: number }) => {
  const isLarge = useIsLargePrint();
  const room = isLarge
    ? { paddingTop: iconSize - STANDS_OUT, paddingHorizontal: PADDING.HORIZONTAL.LG }
    : { paddingLeft: iconSize + wd(27) };
  const circle = { width: iconSize, height: iconSize, borderRadius: iconSize / 2 };
  return (
    <View style={[styles.band, styles.high, room, containerStyle]}>
      <View style={[styles.guide, isLarge ? styles.above : styles.beside, circle]}>
        <Image source={guide} contentFit="contain" style={styles.picture} />
      </View>
      <Text bold role="heading" style={[styles.label, labelStyle]}>
        {label}
      </Text>
    </View>
  );
};

/** How far the picture extends above the band in large print. */
const STANDS_OUT = hd(20);

const styles = StyleSheet.create({
  band: { paddingHorizontal: PADDING.HORIZONTAL.MD, backgroundColor: colors.primary },
  high: { minHeight: hd(68), marginTop: hd(40), justifyContent: 'center' },
  label: { paddingVertical: PADDING.VERTICAL.SM },
  guide: {
    position: 'absolute',
    left: wd(15),
    borderWidth: BORDER.WIDTH.LG,
    borderColor: colors.primaryVariant,
    backgroundColor: colors.background,
    overflow: 'hidden',
  },
  beside: { bottom: hd(8) },
  above: { top: -STANDS_OUT },
  picture: { width: '100%', height: '100%' },
});
