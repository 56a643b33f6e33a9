import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import { dateTime, t } from '@/translations';
import {
  aqiLevelKey,
  wbgtLevelKey,
  type AqiLevel,
  type WbgtLevel,
} from '@/translations/dynamicKeys';
import { Status } from '@/view/components/formComponents';
import { CaptionSmall, H4, H6 } from '@/view/components/uiComponents';
import { palette } from '@/view/palette';
import { hd, padding, radius, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useFontScale } from '@/view/useFontScale';

import { toAQIColor } from './airQuality';
import { getWeather } from './getWeather';

interface TimeTitleProps {
  timeLabel: string;
  label?: string;
  style?: StyleProp<TextStyle>;
}

export const TimeTitle = ({ timeLabel, label = '', style }: TimeTitleProps) => {
  const { colors } = useTheme();
  return (
    <CaptionSmall color={colors.onPrimary} style={style}>
      {`${label}　${timeLabel}`}
    </CaptionSmall>
  );
};

interface LevelProps {
  caption: string;
  level: string;
  color: string;
}

/** A caption with a level on a light pill. */
const Level = ({ caption, level, color }: LevelProps) => {
  const { colors } = useTheme();
  return (
    <View style={styles.level}>
      <CaptionSmall color={colors.onPrimary}>{`${caption}：`}</CaptionSmall>
      <View style={[styles.pill, { backgroundColor: colors.onPrimary }]}>
        <CaptionSmall bold color={color}>
          {level}
        </CaptionSmall>
      </View>
    </View>
  );
};

// Without a reading, the level is a dash and not "safe".
export const WBGTStatus = ({ wbgtLevel }: { wbgtLevel?: WbgtLevel }) => (
  <Level
    caption={t('Outdoor heat stroke condition')}
    level={t(wbgtLevel === undefined ? 'Empty' : wbgtLevelKey(wbgtLevel))}
    // The pill is light in both themes.
    color={wbgtLevel ? palette.WBGT_COLORS[`WBGT_LEVEL_${wbgtLevel}`] : palette.grey850}
  />
);

export const AQIStatus = ({ aqiLevel }: { aqiLevel?: AqiLevel }) => (
  <Level
    caption={t('PM2.5 condition')}
    level={t(aqiLevel ? aqiLevelKey(aqiLevel) : 'Empty')}
    color={aqiLevel ? toAQIColor(aqiLevel) : palette.grey850}
  />
);

const toOneDecimal = (value?: number) =>
  typeof value === 'number' ? Math.round(value * 10) / 10 : value;

/** The weather at the selected home, below its cards. */
export const WeatherCard = () => {
  const { colors } = useTheme();
  const { attribute } = useSelector(core.selectors.site.getSelectedSite);
  const { updatedTime, aqiLevel, wbgtLevel, items } = useSelector(getWeather);
  const { temperature, humidity, pm25 } = items;
  // The home icon of the tab bar covers the panel's bottom edge, so larger text needs more padding.
  const print = CaptionSmall.FONT_SIZE * useFontScale();
  const paddingBottom = print > hd(11) ? hd(12) + print : padding.vertical.md;
  const isFelt = Number.isFinite(temperature.data) && Number.isFinite(humidity.data);
  return (
    <View style={[styles.panel, { backgroundColor: colors.primary, paddingBottom }]}>
      <TimeTitle
        label={attribute?.address?.city ?? undefined}
        timeLabel={t('Update time of weather state', { date: dateTime.unix(updatedTime) })}
      />
      <View style={styles.row}>
        <View style={styles.readings}>
          <Status
            icon={temperature.icon}
            value={toOneDecimal(temperature.data)}
            unit={temperature.unit}
            textComponent={H4}
            textStyle={styles.value}
          />
          <Status
            icon={humidity.icon}
            value={humidity.data}
            unit={humidity.unit}
            textComponent={H4}
            textStyle={styles.value}
          />
        </View>
        <Status
          icon={pm25.icon}
          label="PM2.5"
          value={pm25.data}
          unit={pm25.unit}
          textComponent={H6}
          textStyle={styles.value}
        />
      </View>
      <View style={styles.row}>
        <WBGTStatus wbgtLevel={isFelt ? wbgtLevel : undefined} />
        <AQIStatus aqiLevel={Number.isFinite(pm25.data) ? aqiLevel : undefined} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: {
    borderTopLeftRadius: radius.default,
    borderTopRightRadius: radius.default,
    paddingHorizontal: padding.horizontal.card,
    paddingTop: padding.vertical.md,
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignItems: 'center',
  },
  readings: { flexDirection: 'row', gap: wd(12) },
  value: { fontWeight: 'bold' },
  level: { flexDirection: 'row', alignItems: 'center' },
  pill: { borderRadius: hd(10), paddingHorizontal: padding.horizontal.md },
});
