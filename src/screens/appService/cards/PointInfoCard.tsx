import { createSelector } from '@reduxjs/toolkit';
import isSame from 'fast-deep-equal';
import { useSelector } from 'react-redux';

import { orExample } from '@/examples';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import type { AppServiceItem } from '@/store/domain/appService/card/cardSlice';
import { CARD_STATUS } from '@/store/domain/appService/card/cardStatus';
import { t } from '@/translations';

import { FigureCard, MaintenanceCard } from './FigureCard';
import { toPointView, toPointWords } from './pointView';
import { useIsOpening } from './useIsOpening';

const { point } = domain.selectors.appService.pointInfo;
const cardStatus = orExample(point.cardStatus, () => CARD_STATUS.NORMAL);
const getView = orExample(
  // The date is an input too, because the points that expire next depend on it.
  createSelector([point.point, () => new Date().toDateString()], toPointView),
  ({ mockPointInfo }) => toPointWords(mockPointInfo),
);

/** The member's points, and which of them expire next. */
export const PointInfoCard = ({ item }: { item: AppServiceItem }) => {
  const status = useSelector((state: AppState) => cardStatus(state, item));
  const view = useSelector(getView, isSame);
  const isBusy = useIsOpening(item);
  const name = t('lumadex_point');
  if (status === CARD_STATUS.MAINTENANCE) return <MaintenanceCard name={name} />;
  if (status !== CARD_STATUS.ERROR) return <FigureCard name={name} {...view} isBusy={isBusy} />;
  const [value = '', unit] = t('lumadexPointCard_error_point_text').split(' ');
  const note = t('lumadexPointCard_error_currrent_expected_to_expire_text');
  return <FigureCard name={name} value={value} unit={unit} note={note} />;
};
