import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { t } from '@/translations';
import { Caption2, H5, Touchable } from '@/view/components/uiComponents';
import { hd, margin, wd } from '@/view/sizes';
import { useTheme } from '@/view/theme';
import { useIsEnlarged } from '@/view/useFontScale';

import type { ImageChoice } from './facilities';

export const AttributeLabel = ({
  label,
  style,
}: {
  label: string;
  style?: StyleProp<ViewStyle>;
}) => (
  <View style={[styles.pill, style]} role="heading">
    <H5 bold center color="#FFFFFF">
      {label}
    </H5>
  </View>
);

interface Props {
  imageList: readonly ImageChoice[];
  value?: string | null;
  setValue: (value: string) => void;
  /** The indices of the disabled choices. */
  disabled?: readonly number[];
}

/** A choice between pictures. */
export const ButtonGroup = ({ imageList, value, setValue, disabled }: Props) => {
  const { colors } = useTheme();
  // The labels of four pictures in a row have no room to grow.
  const isEnlarged = useIsEnlarged();
  return (
    <View style={[styles.group, isEnlarged && styles.twoInRow]} role="radiogroup">
      {imageList.map(({ value: own, label, activeImage, inactiveImage }, index) => {
        const isChosen = own === value;
        const Picture = isChosen ? activeImage : inactiveImage;
        return (
          <Touchable
            key={own}
            role="radio"
            aria-checked={isChosen}
            accessibilityLabel={t(label).replace('\n', '')}
            disabled={disabled?.includes(index)}
            style={[styles.choice, isEnlarged && styles.largeChoice]}
            onPress={() => setValue(own)}
          >
            <View style={styles.label}>
              <Caption2 bold center color={isChosen ? colors.primary : colors.text}>
                {t(label)}
              </Caption2>
            </View>
            <Picture style={styles.picture} />
          </Touchable>
        );
      })}
    </View>
  );
};

const GAP = wd(6);

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    width: wd(300),
    maxWidth: '100%',
    borderRadius: hd(20),
    paddingVertical: hd(6),
    paddingHorizontal: wd(12),
    backgroundColor: '#000000',
  },
  group: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: GAP,
    marginTop: margin.vertical.md,
    marginBottom: margin.vertical.xl,
  },
  twoInRow: { flexWrap: 'wrap', rowGap: margin.vertical.lg },
  choice: { width: wd(80), justifyContent: 'flex-end' },
  largeChoice: { width: wd(160), alignItems: 'center' },
  label: {
    flex: 1,
    justifyContent: 'center',
    minHeight: hd(36),
    marginBottom: hd(4),
    // The longest word is a little wider than its picture.
    marginHorizontal: -GAP / 2,
  },
  picture: { width: wd(80), height: wd(80) },
});
