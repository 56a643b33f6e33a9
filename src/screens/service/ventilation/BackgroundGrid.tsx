import { StyleSheet } from 'react-native';

import {
  DEFAULT_GRID_SVG,
  DEFAULT_VERTICAL_CONTENT_INSET,
  Grid,
  LineChart,
  type GridProps,
} from '@/view/components/charts';

interface Props {
  /** The number of points on each side, with both ends. */
  dataCount?: number;
  verticalNumberOfTicks?: number;
  horizontalNumberOfTicks?: number;
  gridProps?: GridProps;
}

/** A grid behind a chart, whose lines end before the edges. */
export const BackgroundGrid = ({
  dataCount = 5,
  verticalNumberOfTicks = 5,
  horizontalNumberOfTicks = 5,
  gridProps,
}: Props) => {
  const places = Array.from({ length: dataCount }, (_, place) => place);
  const toTicks = (count: number) =>
    Array.from({ length: count }, (_, index) => (index / (count - 1)) * (dataCount - 1));
  return (
    <LineChart
      data={places}
      contentInset={DEFAULT_VERTICAL_CONTENT_INSET}
      svg={{ stroke: 'transparent' }}
      style={styles.grid}
    >
      <Grid
        direction="BOTH"
        verticalTicks={toTicks(verticalNumberOfTicks)}
        horizontalTicks={toTicks(horizontalNumberOfTicks)}
        y1="6%"
        y2="94%"
        svg={DEFAULT_GRID_SVG}
        {...gridProps}
      />
    </LineChart>
  );
};

const styles = StyleSheet.create({ grid: { flex: 1 } });
