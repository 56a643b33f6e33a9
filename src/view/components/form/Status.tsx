import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { t } from '@/translations';

import { height, hp, wd } from '../../sizes';
import { useTheme } from '../../theme';
import { SvgUri } from '../SvgUri';
import { CaptionSmall, Subheading, tabular, type TypographyComponent } from '../typography';
import { isEmptyValue } from './options';

interface Props {
  value?: string | number | null;
  unit?: string;
  /** What is measured. Shown beside the icon. */
  label?: string;
  icon?: string;
  iconColor?: string;
  textColor?: string;
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textComponent?: TypographyComponent;
}

/** A measured value on a coloured background. 0 is a value; a missing value is shown as a dash. */
export const Status = ({
  value,
  unit = '',
  label,
  icon,
  iconColor,
  textColor,
  width = hp(1.6),
  height: iconHeight = hp(2.14),
  style,
  textStyle,
  textComponent: Text = Subheading,
}: Props) => {
  const { colors } = useTheme();
  const isEmpty = isEmptyValue(value) || Number.isNaN(value);
  return (
    <View style={[styles.row, style]}>
      {icon ? (
        <>
          <SvgUri
            svgXmlData={icon}
            width={width}
            height={iconHeight}
            fill={iconColor ?? colors.onPrimary}
          />
          {label ? <CaptionSmall color={colors.onPrimary}>{label}</CaptionSmall> : null}
        </>
      ) : null}
      <Text color={textColor ?? colors.onPrimary} style={[tabular, textStyle]}>
        {isEmpty ? t('Empty') : `${value}${unit}`}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: height.status, gap: wd(4) },
});
