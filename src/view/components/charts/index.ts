// The door of the charts. Screens come in here.
export * from './constants';
export { CustomBarChart } from './CustomBarChart';
export { CustomXAxis } from './CustomXAxis';
export { Grid } from './Grid';
export { IndicatorBar } from './IndicatorBar';
export { IndicatorBarV2 } from './IndicatorBarV2';
export { LineChart } from './LineChart';
export { LineNames } from './LineNames';
export { PointChart } from './PointChart';
export { StandChart } from './StandChart';
export { Tooltip } from './Tooltip';
export { TouchableBar } from './TouchableBar';
export { TwoLineChart } from './TwoLineChart';
export { useSize } from './useSize';
export { YAxis } from './YAxis';
