import { StyleSheet, View } from 'react-native';

import { DR_DISPLAY_CONSTANT } from '@/store/energyservice/dr/displayConstants';
import type { DrDialogContentProps } from '@/store/energyservice/dr/drDialogMap';
import { PADDING } from '@/view/energyServiceSizes';

import { MissionCard } from '../demand/missionCards';
import { ResultGraph } from '../demand/ResultGraph';
import { Advice, Note } from './notes';
import { ShareLink } from './ShareLink';

const { PARTICIPATED, SUCCESS, FAILURE, FAILURE_AGGREGATE } = DR_DISPLAY_CONSTANT.DISPLAY.STATUS;

/** The content of a challenge's dialog, between its title and its buttons. */
export const DrDialogContent = ({ item, status }: DrDialogContentProps) => (
  <>
    <View style={styles.card}>
      <MissionCard item={item} />
    </View>
    <ResultGraph item={item} status={status} />
    {status === PARTICIPATED ? <Advice item={item} /> : null}
    {status === SUCCESS || status === FAILURE ? <ShareLink item={item} /> : null}
    {status === FAILURE_AGGREGATE ? (
      <Note text="dr_The result could not be determined because the usage information could not be obtained" />
    ) : null}
  </>
);

const styles = StyleSheet.create({
  card: { paddingTop: PADDING.VERTICAL.LG, paddingHorizontal: PADDING.HORIZONTAL.LG },
});
