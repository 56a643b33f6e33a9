import { dateTime } from '@/translations';

/** Returns the start of the month around a date, and of the next month. */
export const toMonth = (selectedDate: number) => {
  const start = dateTime.unix(selectedDate).startOf('month');
  return { start: start.unix(), end: start.add(1, 'month').unix() };
};
