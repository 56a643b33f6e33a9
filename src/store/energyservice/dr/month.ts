import { dateTime } from '@/translations';

/** The month around a moment, from its first second to that of the next one. */
export const toMonth = (selectedDate: number) => {
  const start = dateTime.unix(selectedDate).startOf('month');
  return { start: start.unix(), end: start.add(1, 'month').unix() };
};
