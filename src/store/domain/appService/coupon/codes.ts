/** A shop's code consists of the offer's code and, after this length, the shop's own code. */
const QR_CODE_LENGTH = { GIFT_CODE: 10 };

export const splitCode = (code: string) => ({
  giftCode: code.slice(0, QR_CODE_LENGTH.GIFT_CODE),
  shopCode: code.slice(QR_CODE_LENGTH.GIFT_CODE),
});

/** Accepts any text without emoji. */
export const validateBarcode = (value: string | null | undefined): value is string =>
  !!value && !/\p{Extended_Pictographic}/u.test(value);

/** The code of the error for a response without an offer or a shop. */
export const WRONG_CODE = 'WrongCode';
