import { PaypayPointCard } from './PaypayPointCard';
import { PaypayPointDetail } from './PaypayPointDetail';

/** The getters load a component only when it is rendered. */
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

/** The home card and the detail screen for a type of points. Unknown types use the defaults. */
export const toPointScreens = (type = 'default') => pointScreenMap.get(type) ?? paypay;
