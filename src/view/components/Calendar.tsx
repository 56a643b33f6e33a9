import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { dateTime, t, type DateTime } from '@/translations';

import { hd, wd } from '../sizes';
import { useTheme } from '../theme';
import { SvgUri } from './SvgUri';
import { Touchable } from './Touchable';
import { Caption, H5, tabular, Title } from './typography';

interface Props {
  value: number;
  minimumDate?: number;
  maximumDate?: number;
  onChange: (value: number) => void;
}

const WEEK = [0, 1, 2, 3, 4, 5, 6];

/** A month from which a day is chosen. Days and months out of bounds can't be touched. */
export const Calendar = ({ value, minimumDate, maximumDate, onChange }: Props) => {
  const { colors } = useTheme();
  const [month, setMonth] = useState(() => dateTime(value).startOf('month'));

  const isWithin = (time: DateTime, unit: 'day' | 'month') =>
    (minimumDate === undefined || !time.isBefore(minimumDate, unit)) &&
    (maximumDate === undefined || !time.isAfter(maximumDate, unit));

  const renderArrow = (months: 1 | -1) => {
    const target = month.add(months, 'month');
    const isOpen = isWithin(target, 'month');
    return (
      <Touchable
        accessibilityLabel={t(months === 1 ? 'Next month' : 'Previous month')}
        disabled={!isOpen}
        onPress={() => setMonth(target)}
        style={styles.arrow}
      >
        <SvgUri
          svgXmlData={svgIcons.downArrow}
          width={hd(16)}
          height={hd(16)}
          fill={isOpen ? colors.primary : colors.disabled}
          style={{ transform: [{ rotate: months === 1 ? '-90deg' : '90deg' }] }}
        />
      </Touchable>
    );
  };

  const renderDay = (day: DateTime) => {
    const isChosen = day.isSame(value, 'day');
    const isOpen = isWithin(day, 'day');
    const color = isChosen ? colors.onPrimary : isOpen ? colors.text : colors.placeholder;
    return (
      <Touchable
        key={day.date()}
        accessibilityLabel={day.format(t('M/D/YYYY'))}
        {...{ 'aria-current': isChosen ? 'date' : undefined }}
        disabled={!isOpen}
        onPress={() => onChange(day.valueOf())}
        style={styles.cell}
      >
        <View style={[styles.day, isChosen && { backgroundColor: colors.primary }]}>
          <H5 bold={isChosen} color={color} style={tabular}>
            {day.date()}
          </H5>
        </View>
      </Touchable>
    );
  };

  // A chosen day keeps the time of day of `value`.
  const { h, m, s, ms } = toClock(value);
  const days = Array.from({ length: month.daysInMonth() }, (_, index) =>
    month
      .date(index + 1)
      .hour(h)
      .minute(m)
      .second(s)
      .millisecond(ms),
  );
  return (
    <View>
      <View style={styles.head}>
        {renderArrow(-1)}
        <Title bold aria-live="polite" style={tabular}>
          {month.format(t('M/YYYY'))}
        </Title>
        {renderArrow(1)}
      </View>
      <View style={styles.days}>
        {WEEK.map((day) => (
          <View key={day} style={styles.cell}>
            <Caption color={colors.caption}>{dateTime().day(day).format('dd')}</Caption>
          </View>
        ))}
      </View>
      <View style={styles.days}>
        {WEEK.slice(0, month.day()).map((day) => (
          <View key={`before ${day}`} style={styles.cell} />
        ))}
        {days.map(renderDay)}
      </View>
    </View>
  );
};

const toClock = (value: number) => {
  const time = dateTime(value);
  return { h: time.hour(), m: time.minute(), s: time.second(), ms: time.millisecond() };
};

const DAY = hd(40);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: wd(44), height: hd(44), alignItems: 'center', justifyContent: 'center' },
  days: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / 7}%`, height: hd(44), alignItems: 'center', justifyContent: 'center' },
  day: {
    width: DAY,
    height: DAY,
    borderRadius: DAY / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
