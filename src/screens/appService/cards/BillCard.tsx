import isSame from 'fast-deep-equal';
import { useSelector } from 'react-redux';

import { orExample } from '@/examples';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import type { AppServiceItem } from '@/store/domain/appService/card/cardSlice';
import { CARD_STATUS } from '@/store/domain/appService/card/cardStatus';
import { t } from '@/translations';

import { toBillView } from './billView';
import { FigureCard, MaintenanceCard } from './FigureCard';
import { useIsOpening } from './useIsOpening';

const { visualize } = domain.selectors.appService.visualize;
const cardStatus = orExample(visualize.cardStatus, () => CARD_STATUS.NORMAL);
const electricityBill = orExample(visualize.electricityBill, ({ mockBill }) => mockBill);

/** The electricity bill of the contract that the home shows. */
export const BillCard = ({ item }: { item: AppServiceItem }) => {
  const status = useSelector((state: AppState) => cardStatus(state, item));
  const bill = useSelector(electricityBill, isSame);
  const isBusy = useIsOpening(item);
  const name = t('claim_money');
  if (status === CARD_STATUS.MAINTENANCE) return <MaintenanceCard name={name} />;
  if (status !== CARD_STATUS.ERROR) return <FigureCard {...toBillView(bill)} isBusy={isBusy} />;
  const [value = '', unit] = t('electricityBillCard_error_bill_text').split(' ');
  const note = t('electricityBillCard_error_usage_text');
  return <FigureCard name={name} value={value} unit={unit} note={note} />;
};
