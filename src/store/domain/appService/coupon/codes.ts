/** A code on a shop's counter: what is offered, and then who offers it. */
const QR_CODE_LENGTH = { GIFT_CODE: 10 };

export const splitCode = (code: string) => ({
  giftCode: code.slice(0, QR_CODE_LENGTH.GIFT_CODE),
  shopCode: code.slice(QR_CODE_LENGTH.GIFT_CODE),
});

/** Any text without pictures in it may be a code. */
export const validateBarcode = (value: string | null | undefined): value is string =>
  !!value && !/\p{Extended_Pictographic}/u.test(value);

/** Marks the error about an answer that names no offer of a shop. */
export const WRONG_CODE = 'WrongCode';
