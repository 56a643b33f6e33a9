import { dateTime, numberFormat } from '@/translations';

/** What is still missing to a goal; nothing once it is reached. */
export const calcRemainingPoint = ({ need = 0, have = 0 }: { need?: number; have?: number }) =>
  need - Math.min(have, need);

type Rounding = (value: number) => number;

/**
 * Points and gift amounts: whole ones rounded down, parts of one with a decimal. Energy bills have a
 * text of their own.
 */
export const parseBillForJP = (
  value: unknown,
  { roundingFunction }: { roundingFunction?: Rounding } = {},
): string | null => {
  if (typeof value !== 'number' || Number.isNaN(value)) return null;
  const isPart = Math.abs(value) < 1 && value !== 0;
  return isPart
    ? numberFormat(value).format('0,0.0', roundingFunction)
    : numberFormat(value).format('0,0', roundingFunction ?? Math.floor);
};

/** A whole number with a comma every three digits. */
export const convertCommaFormatedString = (value: number | string): string =>
  numberFormat(value).format('0,0');

/** 20240305 as 2024年03月05日. */
export const formatedDateString = (date: string): string =>
  dateTime(date, 'YYYYMMDD').format('YYYY年MM月DD日');

/** Without the last digits that computing in twos adds. */
const toExact = (value: number) => Number(value.toPrecision(15));

export const dividePoint = (point: number, by: number) => toExact(point / by);
export const subtractPoint = (point: number, less: number) => toExact(point - less);
export const multiplyBill = (bill: number, times: number) => toExact(bill * times);
