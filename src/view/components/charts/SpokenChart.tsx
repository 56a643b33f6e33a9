import { View, type ViewProps } from 'react-native';

import { t } from '@/translations';

interface Line {
  name: string;
  /** What was measured, in the order of time. */
  values: readonly number[];
  unit: string;
}

interface Props extends ViewProps {
  /** What the chart is about. */
  title: string;
  /** The first and the last moment that was measured, in words. */
  from: string;
  to: string;
  lines: readonly Line[];
}

/** Describes the chart inside it to screen readers, which can't press anything in it. */
export const SpokenChart = ({ title, from, to, lines, ...props }: Props) => {
  const known = lines.filter(({ values }) => values.length);
  const label = known.length
    ? t('Chart in a sentence', { title, from, to, lines: known.map(toWords).join('、') })
    : title;
  return <View accessible role="img" aria-label={label} {...props} />;
};

const toWords = ({ name, values, unit }: Line) =>
  t('Line in a sentence', {
    name,
    lowest: `${Math.min(...values)}${unit}`,
    highest: `${Math.max(...values)}${unit}`,
    last: `${values.at(-1)}${unit}`,
  });
