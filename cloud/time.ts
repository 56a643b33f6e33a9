const format = new Intl.DateTimeFormat('ja-JP', {
  timeZone: 'Asia/Tokyo',
  month: 'numeric',
  day: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
});

/** Returns a time as the platform writes it on cards: 12月22日 18:40. */
export const toCardDateTime = (seconds: number) =>
  format.format(seconds * 1000).replace(/^(\d+)\/(\d+) /, '$1月$2日 ');

const toJapan = (seconds: number) => new Date((seconds + 9 * 3600) * 1000);

/** YYYYMMDD */
export const toDateText = (seconds: number) =>
  toJapan(seconds).toISOString().slice(0, 10).replaceAll('-', '');

/** The first moment of a month in Japan, in Unix seconds; -1 is the month before. */
export const toMonthStart = (seconds: number, months = 0) => {
  const date = toJapan(seconds);
  return Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + months, 1) / 1000 - 9 * 3600;
};
