import { StyleSheet, View } from 'react-native';

import { Paragraph } from '@/view/components/uiComponents';
import { hd, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

/** A banner that tells the member what to do now. */
export const RequestBanner = ({ text }: { text: string }) => {
  const { colors } = useTheme();
  return (
    <View style={[styles.strip, { backgroundColor: colors.primary }]}>
      <Paragraph bold center color={colors.onPrimary}>
        {text}
      </Paragraph>
    </View>
  );
};

const styles = StyleSheet.create({
  strip: {
    minHeight: hd(46),
    justifyContent: 'center',
    paddingVertical: padding.vertical.sm,
    paddingHorizontal: padding.horizontal.md,
  },
});
