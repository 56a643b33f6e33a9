import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { t } from '@/translations';

import { hd, margin, wd } from '../../sizes';
import { useTheme } from '../../theme';
import { Caption, CaptionSmall, type TypographyComponent } from '../typography';

export interface InputLabelProps {
  label: string;
  required?: boolean;
  caption?: string;
  labelStyle?: StyleProp<ViewStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
  labelTextComponent?: TypographyComponent;
  captionTextStyle?: StyleProp<TextStyle>;
}

/** What a field is for, and whether it has to be filled in. */
export const InputLabel = ({
  label,
  required = false,
  caption,
  labelStyle,
  labelTextStyle,
  labelTextComponent: Label = Caption,
  captionTextStyle,
}: InputLabelProps) => {
  const { colors } = useTheme();
  return (
    <View style={[styles.row, labelStyle]}>
      <Label style={[styles.label, labelTextStyle]}>{label}</Label>
      {required ? (
        <View style={[styles.required, { backgroundColor: colors.secondary }]}>
          <CaptionSmall bold color={colors.onSecondary}>
            {` ※${t('Required')}`}
          </CaptionSmall>
        </View>
      ) : null}
      {caption ? (
        <Caption color={colors.caption} style={[styles.caption, captionTextStyle]}>
          {caption}
        </Caption>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: wd(6),
    marginBottom: margin.vertical.sm,
    minHeight: hd(20),
  },
  // In large print one word may be longer than the line.
  label: { flexShrink: 1, minWidth: 0 },
  required: { borderRadius: hd(4), paddingHorizontal: wd(6) },
  caption: { flexGrow: 1, flexShrink: 1, textAlign: 'right' },
});
