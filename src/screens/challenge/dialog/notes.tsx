import { StyleSheet } from 'react-native';

import type { DecoratedDrDemand } from '@/store/energyservice/dr/demand';
import { t, type TextKey } from '@/translations';
import { H6 } from '@/view/components/energyservice/typography';
import { PADDING } from '@/view/energyServiceSizes';

import { isShift } from '../demand/demandTexts';

/** A bold text in a challenge's dialog. */
export const Note = ({ text }: { text: TextKey }) => (
  <H6 bold center style={styles.note}>
    {t(text)}
  </H6>
);

/** Asks members not to overdo the saving. Renders nothing for a power shift. */
export const Advice = ({ item }: { item: DecoratedDrDemand }) =>
  isShift(item) ? null : <Note text="dr_Please save electricity within a reasonable range" />;

const styles = StyleSheet.create({
  note: { paddingTop: PADDING.VERTICAL.LG, paddingHorizontal: PADDING.HORIZONTAL.LG },
});
