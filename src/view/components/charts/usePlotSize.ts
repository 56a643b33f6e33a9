import { DEFAULT_GRAPH_HEIGHT } from './constants';
import { useYAxisWidth } from './useYAxisWidth';

/** The lines' own part of a day chart whose width is known before its layout. */
export const usePlotSize = (chartWidth?: number) => {
  const yAxisWidth = useYAxisWidth();
  return chartWidth === undefined
    ? undefined
    : { width: chartWidth - 2 * yAxisWidth, height: DEFAULT_GRAPH_HEIGHT };
};
