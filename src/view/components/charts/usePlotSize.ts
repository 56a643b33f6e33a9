import { DEFAULT_GRAPH_HEIGHT } from './constants';
import { useYAxisWidth } from './useYAxisWidth';

/** The size of a day chart without its axes, if the chart's width is known before the layout. */
export const usePlotSize = (chartWidth?: number) => {
  const yAxisWidth = useYAxisWidth();
  return chartWidth === undefined
    ? undefined
    : { width: chartWidth - 2 * yAxisWidth, height: DEFAULT_GRAPH_HEIGHT };
};
