import { StyleSheet } from 'react-native';

import {
  DEFAULT_AXES_SVG,
  DEFAULT_HORIZONTAL_CONTENT_INSET,
  DEFAULT_X_AXIS_HEIGHT,
} from './constants';
import { XAxis, type XAxisProps } from './XAxis';

interface Props<Item> extends XAxisProps<Item> {
  /** The width of the plot, if it is known before the layout. */
  plotWidth?: number;
}

/** The time axis below a plot. It is wider, to centre the outer labels under the plot's edges. */
export const TimeAxis = <Item,>({ plotWidth, ...props }: Props<Item>) => (
  <XAxis
    svg={DEFAULT_AXES_SVG}
    contentInset={DEFAULT_HORIZONTAL_CONTENT_INSET}
    style={[styles.axis, plotWidth !== undefined && { width: plotWidth + 2 * BEYOND }]}
    {...props}
  />
);

const BEYOND = DEFAULT_HORIZONTAL_CONTENT_INSET.left;

const styles = StyleSheet.create({
  axis: {
    height: DEFAULT_X_AXIS_HEIGHT,
    marginHorizontal: -BEYOND,
  },
});
