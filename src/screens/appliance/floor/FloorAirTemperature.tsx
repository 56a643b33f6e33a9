import { StyleSheet, View } from 'react-native';

import { t } from '@/translations';
import { Caption, H2, tabular } from '@/view/components/uiComponents';
import { fontSizes, hd, margin, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { toFigure } from '../reportedValues';

const MAX_TEMP_LEVEL = 9;

interface Props {
  /** The level that the machine reports, from 1 to 9. */
  temperature?: string | number;
}

/** The temperature setting of the floor. The app can't change it. */
export const FloorAirTemperature = ({ temperature }: Props) => {
  const { colors } = useTheme();
  return (
    <View style={styles.block}>
      <Caption color={colors.caption}>{t('Set target', { target: 'Temperature' })}</Caption>
      <H2 bold style={[styles.level, tabular]}>
        {toFigure(temperature)}
      </H2>
      <View style={styles.scale}>
        <Caption color={colors.caption}>{t('Week')}</Caption>
        <View style={styles.bars}>
          {Array.from({ length: MAX_TEMP_LEVEL }, (_, index) => (
            <View
              key={index}
              style={[
                styles.bar,
                {
                  height: hd(6 + 2 * index),
                  backgroundColor: index < Number(temperature) ? colors.primary : colors.disabled,
                },
              ]}
            />
          ))}
        </View>
        <Caption color={colors.caption}>{t('Strength')}</Caption>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: margin.vertical.sm },
  level: { fontSize: fontSizes.bath, lineHeight: fontSizes.bath * 1.25 },
  scale: { flexDirection: 'row', alignItems: 'flex-end', gap: margin.horizontal.sm },
  bars: { flexDirection: 'row', alignItems: 'flex-end', gap: wd(3), paddingBottom: hd(3) },
  bar: { width: wd(6), borderRadius: wd(2) },
});
