import { StyleSheet, View } from 'react-native';

import { ENERGYSERVICE_CONSTANT } from '@/store/energyservice/constant';
import { DR_DISPLAY_CONSTANT } from '@/store/energyservice/dr/displayConstants';
import type { DrDialogContentProps } from '@/store/energyservice/dr/drDialogMap';
import { t, type TextKey } from '@/translations';
import { H6 } from '@/view/components/energyservice/typography';
import { PADDING } from '@/view/energyServiceSizes';

import { MissionCard } from '../demand/missionCards';
import { ResultGraph } from '../demand/ResultGraph';
import { ShareLink } from './ShareLink';

const { NEGA } = ENERGYSERVICE_CONSTANT.DR.DEMAND.DR_TYPE;
const { RECRUITING, PARTICIPATED, SUCCESS, FAILURE, FAILURE_AGGREGATE } =
  DR_DISPLAY_CONSTANT.DISPLAY.STATUS;

const Note = ({ text }: { text: TextKey }) => (
  <H6 bold center style={styles.note}>
    {t(text)}
  </H6>
);

/** The content of a challenge's dialog, between its title and its buttons. */
export const DrDialogContent = ({ item, status }: DrDialogContentProps) => {
  const isOpen = status === RECRUITING || status === PARTICIPATED;
  return (
    <>
      <View style={styles.card}>
        <MissionCard item={item} />
      </View>
      <ResultGraph item={item} status={status} />
      {isOpen && item.drType === NEGA ? (
        <Note text="dr_Please save electricity within a reasonable range" />
      ) : null}
      {status === SUCCESS || status === FAILURE ? <ShareLink item={item} /> : null}
      {status === FAILURE_AGGREGATE ? (
        <Note text="dr_The result could not be determined because the usage information could not be obtained" />
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  card: { paddingTop: PADDING.VERTICAL.LG, paddingHorizontal: PADDING.HORIZONTAL.LG },
  note: { paddingTop: PADDING.VERTICAL.LG, paddingHorizontal: PADDING.HORIZONTAL.LG },
});
