import { t, type TextKey } from '@/translations';

import { StatusRow } from './StatusRow';

/** By seconds without a movement. */
export const TERM: Partial<Record<number, TextKey>> = {
  10800: 'Short (3 hours)',
  21600: 'Normal (6 hours)',
  32400: 'Long (9 hours)',
};

/** After how long without a movement a service sends a message. */
export const TermStatus = ({ term = 0 }: { term?: number }) => {
  const label = TERM[term];
  return label ? <StatusRow title={t('Watching interval')} values={[t(label)]} /> : null;
};
