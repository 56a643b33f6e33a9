import { StyleSheet, View } from 'react-native';

import { starIcons } from '@/assets/icons/commonIcons';
import { t } from '@/translations';
import { MarkTarget } from '@/view/components/form/MarkTarget';
import { SvgUri } from '@/view/components/uiComponents';
import { iconSize, margin } from '@/view/sizes';
import { useTheme } from '@/view/theme';

interface Props {
  /** The question that the stars answer, for screen readers. */
  label: string;
  rating?: number;
  disabled?: boolean;
  onRate: (rating: number) => void;
}

const ALL = [1, 2, 3, 4, 5];

/** A rating of one to five stars. */
export const Stars = ({ label, rating = 0, disabled, onRate }: Props) => (
  <View role="radiogroup" aria-label={label} style={styles.stars}>
    {ALL.map((number) => (
      <MarkTarget
        key={number}
        role="radio"
        aria-checked={number === rating}
        accessibilityLabel={t('Number of stars', { number })}
        disabled={disabled}
        onPress={() => onRate(number)}
      >
        <Star isFull={number <= rating} />
      </MarkTarget>
    ))}
  </View>
);

export const Star = ({ isFull }: { isFull: boolean }) => {
  const { colors } = useTheme();
  return (
    <SvgUri
      svgXmlData={isFull ? starIcons.full : starIcons.empty}
      fill={isFull ? colors.primary : colors.caption}
      width={iconSize.md}
      height={iconSize.md}
    />
  );
};

const styles = StyleSheet.create({
  stars: { flexDirection: 'row', justifyContent: 'center', gap: margin.horizontal.md },
});
