import { StyleSheet, Text, View } from 'react-native';

import { t } from '@/translations';

import type { IconProps } from './drawing';

const WIDTH = 60;
const HEIGHT = 20;

/** A status as a coloured pill with real text, so that a screen reader reads it too. */
export const label = (text: () => string, color: string) => {
  const Label = ({ width = WIDTH, height = HEIGHT, style }: IconProps) => {
    const scale = Math.min(Number(width) / WIDTH, Number(height) / HEIGHT);
    // The pill grows with enlarged text.
    const pill = {
      minWidth: WIDTH * scale,
      minHeight: HEIGHT * scale,
      borderRadius: HEIGHT * scale,
      backgroundColor: color,
    };
    return (
      <View style={[styles.box, { minWidth: Number(width), minHeight: Number(height) }, style]}>
        <View style={[styles.pill, pill]}>
          <Text
            maxFontSizeMultiplier={2}
            numberOfLines={1}
            style={[styles.text, { fontSize: 11 * scale, lineHeight: 16 * scale }]}
          >
            {text()}
          </Text>
        </View>
      </View>
    );
  };
  return Label;
};

export const labels = {
  labelRecruit: label(() => t('dr_Recruiting'), '#C8401A'),
  labelEntry: label(() => t('dr_Participated'), '#0B769C'),
  labelAgt: label(() => t('dr_Aggregating'), '#7F6A00'),
  labelFinished: label(() => t('dr_End of recruitment'), '#66737A'),
  labelSuccess: label(() => '成功', '#1E7F56'),
  labelSuccessShift: label(() => '成功', '#B05600'),
  labelFailure: label(() => '未達成', '#66737A'),
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  pill: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  text: { color: '#FFFFFF', fontWeight: 'bold', textAlign: 'center' },
});
