import { PaypayPointCard } from './PaypayPointCard';
import { PaypayPointDetail } from './PaypayPointDetail';

/** Getters, so that a screen is loaded only when it is drawn. */
const paypay = {
  get Card() {
    return PaypayPointCard;
  },
  get Detail() {
    return PaypayPointDetail;
  },
};

const pointScreenMap = new Map([
  ['paypay', paypay],
  ['default', paypay],
]);

export const pointScreenNamespace = { namespace: 'Point_' } as const;

/** The card and the detail for a type of points. A type that nobody knows has the usual ones. */
export const toPointScreens = (type = 'default') => pointScreenMap.get(type) ?? paypay;
