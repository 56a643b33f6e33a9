import { StyleSheet, View } from 'react-native';

import { commonIcons } from '@/assets/icons/commonIcons';
import { t } from '@/translations';
import { SvgUri, Title, Touchable } from '@/view/components/uiComponents';
import { hd, margin, smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useCappedFontSize } from '@/view/useFontScale';

interface Props {
  children: string;
  onHelpPress?: () => void;
}

/** The heading of a sign-in screen, with its help at the edge. */
export const Subheader = ({ children, onHelpPress }: Props) => {
  const { colors } = useTheme();
  const size = { fontSize: useCappedFontSize(Title.FONT_SIZE) };
  return (
    <View style={styles.row}>
      <Title bold center accessibilityRole="header" style={[styles.title, size]}>
        {children}
      </Title>
      {onHelpPress ? (
        <Touchable style={styles.help} onPress={onHelpPress} accessibilityLabel={t('Help')}>
          <SvgUri
            svgXmlData={commonIcons.question}
            width={hd(28)}
            height={hd(28)}
            fill={colors.primary}
          />
        </Touchable>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: smallestTarget,
    marginBottom: margin.vertical.md,
  },
  title: { flex: 1, paddingHorizontal: smallestTarget },
  help: {
    position: 'absolute',
    right: 0,
    width: smallestTarget,
    height: smallestTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
