import { validateBarcode as isText } from '@/store/domain/appService/coupon/codes';

/** The codes of shop goods are numbers of 8 or 13 digits. */
const GOODS = [8, 13];
const DECIMAL = /^\s*[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?\s*$/i;

/** Whether a code that the camera has read may be a customer id. */
export const validateBarcode = (code: string | null | undefined): code is string =>
  isText(code) && !(GOODS.includes(code.length) && DECIMAL.test(code));
