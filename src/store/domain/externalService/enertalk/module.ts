import { combineReducers } from '@reduxjs/toolkit';

import { t } from '@/translations';

import { toCardId } from '../../cardId';
import { DOMAIN_CONSTANT } from '../../constant';
import { createCardReducer, createGroupSelectors, resetWithLink } from '../group';

const { TYPE, TYPE_PREFIX } = DOMAIN_CONSTANT.EXTERNAL_SERVICE;
const { ENERTALK } = TYPE;

const { createCardList, ...selectors } = createGroupSelectors(ENERTALK);

/** The energy analysis of the home, and of the machines that it tells apart by a tag. */
export const enertalkModule = {
  reducer: resetWithLink(ENERTALK, combineReducers({ card: createCardReducer(ENERTALK) })),
  selector: {
    ...selectors,
    getCardList: createCardList(({ id, siteId, tagId, tagName, cardStatus }) => ({
      type: ENERTALK,
      id: toCardId(TYPE_PREFIX + ENERTALK, id),
      name: tagId
        ? t('Tag electricity bill', { tagName: String(tagName ?? '') })
        : t("This month's electricity bill"),
      siteId,
      tagId,
      cardStatus,
    })),
  },
};
