import { createSelector } from '@reduxjs/toolkit';

import { toCardId } from '../../cardId';
import { DOMAIN_CONSTANT } from '../../constant';
import { slicesAtRest } from '../../slicesAtRest';
import { uiSelectors } from '../../ui/selectors';
import type { HomeCard } from '../homeCard';

/** The points that a home collects for its next gift card. */
export interface PointRecord {
  point?: number;
  totalPoint?: number;
  /** What the card is called. */
  name?: string;
  type?: string;
}

const { POINT } = DOMAIN_CONSTANT.SERVICE.TYPE;

export const pointModule = {
  reducer: slicesAtRest.point,
  selector: {
    /** One card, or none for a home that collects no points. */
    getCardList: createSelector(uiSelectors.getPoint, (point): HomeCard[] =>
      point ? [{ type: POINT, id: toCardId(POINT), point }] : [],
    ),
  },
};
