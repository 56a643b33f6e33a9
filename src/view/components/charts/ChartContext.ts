import { createContext, useContext } from 'react';

import type { Range, Scale } from './scales';
import type { Size } from './useSize';

/** The scales and sizes that a chart provides to its children. */
export interface ChartScales extends Size {
  x: Scale;
  y: Scale;
  xRange: Range;
  yRange: Range;
  /** The values that have a label and a line of the grid. */
  ticks: readonly number[];
  data: readonly unknown[];
  /** The width of one bar. */
  bandwidth: number;
  /** The line's path. */
  line: string;
}

const ChartContext = createContext<ChartScales | null>(null);

export const ChartProvider = ChartContext.Provider;

export const useChart = () => {
  const chart = useContext(ChartContext);
  if (!chart) throw new Error('This component must be inside a chart');
  return chart;
};
