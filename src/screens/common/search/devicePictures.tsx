import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { t } from '@/translations';
import { Caption, CaptionSmall, SvgUri, Title } from '@/view/components/uiComponents';
import { palette } from '@/view/palette';
import { useScreenFocus } from '@/view/screen/useScreenFocus';
import { hp, iconSize, margin, wp } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useCappedFontSize, useIsLargePrint } from '@/view/useFontScale';

/** The title of a step, with notes below. */
export const StepTitle = ({
  label,
  subLabels = [],
  style,
}: {
  label: string;
  subLabels?: readonly string[];
  style?: StyleProp<ViewStyle>;
}) => {
  const { colors } = useTheme();
  const size = { fontSize: useCappedFontSize(Title.FONT_SIZE) };
  return (
    <View style={[styles.title, style]}>
      <Title bold center role="heading" color={colors.caption} style={size}>
        {label}
      </Title>
      <View>
        {subLabels.map((text) => (
          <Caption key={text} color={colors.caption}>{`※${text}`}</Caption>
        ))}
      </View>
    </View>
  );
};

const DARK = 800;
const TURN = 200;

/** Blinks as the lamp of the real device does. */
const Blinking = ({ isOn, style }: { isOn: boolean; style: StyleProp<ViewStyle> }) => {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isOn) return;
    const turn = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: TURN, delay: DARK, useNativeDriver: true });
    const loop = Animated.loop(Animated.sequence([turn(1), turn(0)]));
    loop.start();
    return () => loop.stop();
  }, [isOn, opacity]);
  return <Animated.View style={[styles.lamp, style, { opacity }]} />;
};

interface PictureProps {
  svg: string;
  width: number;
  height: number;
  /** The width of the drawing divided by its height. */
  ratio?: number;
  fill?: string;
  children: ReactNode;
}

/** A drawing of a device. With `ratio`, its box has no empty edges, so that lamps are in place. */
const Picture = ({ svg, ratio, fill, children, ...room }: PictureProps) => {
  const width = ratio ? Math.min(room.width, room.height * ratio) : room.width;
  const height = ratio ? width / ratio : room.height;
  return (
    <View style={{ width, height }}>
      <SvgUri svgXmlData={svg} width={width} height={height} fill={fill} />
      {children}
    </View>
  );
};

const BLUE = '#4E73FF';

interface Co2Props {
  height?: number;
  width?: number;
  showAnimation?: boolean;
  showTooltip?: boolean;
  /** Lets the lamp blink even if the screen isn't focused. */
  noScreen?: boolean;
}

export const Co2SensorImage = ({
  height = hp(26.67),
  width = hp(12.03),
  showAnimation = false,
  showTooltip = false,
  noScreen = false,
}: Co2Props) => {
  const { isScreenFocused } = useScreenFocus();
  const isStacked = useIsLargePrint();
  const size = width * 0.05;
  const lamp = { width: size, height: size, left: width * 0.48, top: height * 0.1 };
  return (
    <View style={[styles.labelled, isStacked && styles.above]}>
      {showTooltip ? (
        <Pointer label={t('Status LED')} top={height * 0.07} isStacked={isStacked} />
      ) : null}
      <Picture svg={svgIcons.co2Plain} width={width} height={height}>
        {showAnimation ? (
          <Blinking isOn={noScreen || isScreenFocused} style={[lamp, { backgroundColor: BLUE }]} />
        ) : null}
      </Picture>
      {showTooltip ? (
        <Pointer
          label={t('Sensor information display LED')}
          top={height * 0.2}
          isAfter
          isStacked={isStacked}
        />
      ) : null}
    </View>
  );
};

interface PointerProps {
  label: string;
  isAfter?: boolean;
  /** How far below the picture's upper edge. */
  top: number;
  /** Shown above or below the picture, because large print has no room beside it. */
  isStacked?: boolean;
}

const Pointer = ({ label, isAfter = false, top, isStacked = false }: PointerProps) => {
  const { colors } = useTheme();
  const [before, after] = isStacked ? '↓↑' : '→←';
  return (
    <CaptionSmall
      color={colors.primary}
      style={[styles.pointer, !isStacked && { alignSelf: 'flex-start', marginTop: top }]}
    >
      {isAfter ? `${after} ${label}` : `${label} ${before}`}
    </CaptionSmall>
  );
};

export const TouchSensorImage = () => {
  const { isScreenFocused } = useScreenFocus();
  const size = hp(25.67);
  const lamp = { width: hp(1.6), height: hp(1.6), left: size * 0.188, top: size * 0.785 };
  return (
    <View style={styles.labelled}>
      <Pointer label={t('Reset button(new line)')} top={size * 0.54} />
      <View style={{ width: size, height: size }}>
        <SvgUri
          svgXmlData={svgIcons.sensorPlain}
          width={size}
          height={size}
          fill={palette.white}
          style={styles.turned}
        />
        <Blinking isOn={isScreenFocused} style={[lamp, { backgroundColor: '#83D1A7' }]} />
      </View>
    </View>
  );
};

export const HubImage = () => {
  const { colors } = useTheme();
  const { isScreenFocused } = useScreenFocus();
  return (
    <View style={styles.column}>
      <Picture
        svg={svgIcons.hubConsent}
        width={wp(41.07)}
        height={hp(32.89)}
        ratio={53 / 90}
        fill={palette.white}
      >
        <Blinking isOn={isScreenFocused} style={styles.hubLamp} />
      </Picture>
      <View style={styles.warning}>
        <SvgUri
          svgXmlData={svgIcons.alert}
          width={iconSize.md}
          height={iconSize.md}
          fill={colors.status.alarm}
        />
        <Caption style={styles.pointer}>{t('Please use only a 100V outlet!')}</Caption>
      </View>
    </View>
  );
};

export const CellularHubImage = () => {
  const { isScreenFocused } = useScreenFocus();
  const dot = { width: hp(0.8), height: hp(0.8), borderRadius: hp(0.4) };
  return (
    <Picture svg={svgIcons.cellularConsent} width={hp(18.98)} height={hp(35.29)}>
      <View style={styles.dots}>
        <View style={[dot, { backgroundColor: BLUE }]} />
        <View style={[dot, styles.middle, { backgroundColor: BLUE }]} />
        <View style={[dot, styles.ring]}>
          <Blinking isOn={isScreenFocused} style={styles.core} />
        </View>
      </View>
    </Picture>
  );
};

export const GasAlarmImage = () => {
  const { isScreenFocused } = useScreenFocus();
  return (
    <Picture svg={svgIcons.gasAlarmFront} width={wp(34.67)} height={hp(25.53)} ratio={87 / 128}>
      <Blinking isOn={isScreenFocused} style={styles.gasLamp} />
    </Picture>
  );
};

const styles = StyleSheet.create({
  title: { alignItems: 'center', gap: margin.vertical.sm },
  labelled: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  above: { flexDirection: 'column' },
  column: { alignItems: 'center', gap: margin.vertical.sm },
  lamp: { position: 'absolute', borderRadius: 99 },
  pointer: { flexShrink: 1 },
  turned: { transform: [{ rotate: '90deg' }] },
  warning: { flexDirection: 'row', alignItems: 'center', gap: wp(2) },
  dots: {
    position: 'absolute',
    left: hp(7.09),
    bottom: hp(4.95),
    flexDirection: 'row',
    alignItems: 'center',
  },
  middle: { marginHorizontal: hp(1.27) },
  ring: { borderWidth: 1, borderColor: BLUE, alignItems: 'center', justifyContent: 'center' },
  hubLamp: { left: '45%', top: '19.6%', width: '10%', height: 3, backgroundColor: '#1E90FF' },
  gasLamp: {
    left: '20%',
    top: '59.3%',
    width: '12.6%',
    aspectRatio: 1,
    backgroundColor: '#DDDDDD',
  },
  core: { position: 'relative', width: hp(0.4), height: hp(0.4), backgroundColor: BLUE },
});
