import { scaleLinear } from 'd3-scale';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { iconSize, margin, padding, width } from '../../sizes';
import { useTheme } from '../../theme';
import { SvgUri, type SvgUriProps } from '../SvgUri';
import { Paragraph } from '../typography';
import { SliderTooltip } from './SliderTooltip';
import { SliderTrack, type SliderTrackProps } from './SliderTrack';

interface Props extends SliderTrackProps {
  minimumValue: number;
  maximumValue: number;
  sliderLabel?: string;
  sliderLabelIconProps?: SvgUriProps;
  sliderLabelStyle?: StyleProp<ViewStyle>;
  /** The names of the two ends. */
  minimumTrackLabel?: string;
  maximumTrackLabel?: string;
  minimumTrackIconProps?: SvgUriProps;
  maximumTrackIconProps?: SvgUriProps;
  minimumTrackLabelStyle?: StyleProp<TextStyle>;
  maximumTrackLabelStyle?: StyleProp<TextStyle>;
  /** Shows the value above the thumb while it is held. */
  visibleTooltip?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

const DEBOUNCE = 10;
const TOOLTIP = width.slider.tooltip;

/** A slider with labels for its ends. */
export const Slider = ({
  sliderLabel,
  sliderLabelIconProps,
  sliderLabelStyle,
  minimumTrackLabel,
  maximumTrackLabel,
  minimumTrackIconProps,
  maximumTrackIconProps,
  minimumTrackLabelStyle,
  maximumTrackLabelStyle,
  visibleTooltip = false,
  containerStyle,
  onValueChange,
  onSlidingStart,
  onSlidingComplete,
  onSlidingCancel,
  ...track
}: Props) => {
  const { colors } = useTheme();
  const { minimumValue, maximumValue } = track;
  const [areaWidth, setAreaWidth] = useState<number>();
  const [isSliding, setIsSliding] = useState(false);
  const [value, setValue] = useState(track.value ?? minimumValue);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const report = (next: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      setValue(next);
      onValueChange?.(next);
    }, DEBOUNCE);
  };

  const toTooltipLeft = scaleLinear(
    [minimumValue, maximumValue],
    [-0.25 * TOOLTIP, (areaWidth ?? 0) - 0.75 * TOOLTIP],
  );

  const renderEnd = (
    label: string | undefined,
    icon: SvgUriProps | undefined,
    style: StyleProp<TextStyle>,
  ) => (
    <View style={styles.end}>
      {icon ? (
        <View style={styles.endIcon}>
          <SvgUri width={iconSize.md} height={iconSize.md} fill={colors.text} {...icon} />
        </View>
      ) : null}
      {label ? (
        <Paragraph bold numberOfLines={1} color={colors.primary} style={style}>
          {label}
        </Paragraph>
      ) : null}
    </View>
  );

  return (
    <View style={containerStyle}>
      {sliderLabel ? (
        <View style={[styles.label, sliderLabelStyle]}>
          {sliderLabelIconProps ? (
            <SvgUri
              width={Paragraph.FONT_SIZE}
              height={Paragraph.FONT_SIZE}
              fill={colors.caption}
              {...sliderLabelIconProps}
            />
          ) : null}
          <Paragraph bold color={colors.caption}>
            {sliderLabel}
          </Paragraph>
        </View>
      ) : null}
      <View style={styles.ends}>
        {renderEnd(minimumTrackLabel, minimumTrackIconProps, minimumTrackLabelStyle)}
        {renderEnd(maximumTrackLabel, maximumTrackIconProps, maximumTrackLabelStyle)}
      </View>
      <View onLayout={({ nativeEvent }) => setAreaWidth(nativeEvent.layout.width)}>
        {visibleTooltip && isSliding && areaWidth !== undefined ? (
          <SliderTooltip value={value} left={toTooltipLeft(value)} />
        ) : null}
        <SliderTrack
          accessibilityLabel={sliderLabel}
          {...track}
          onValueChange={report}
          onSlidingStart={(first) => {
            setValue(first);
            setIsSliding(true);
            onSlidingStart?.(first);
          }}
          onSlidingComplete={(last) => {
            setIsSliding(false);
            onSlidingComplete?.(last);
          }}
          onSlidingCancel={() => {
            setIsSliding(false);
            onSlidingCancel?.();
          }}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: margin.horizontal.sm,
    marginBottom: margin.vertical.lg + margin.vertical.sm,
  },
  ends: { flexDirection: 'row', justifyContent: 'space-between', gap: padding.horizontal.md },
  end: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  endIcon: { width: width.slider.trackLabel },
});
