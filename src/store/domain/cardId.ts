import { DOMAIN_CONSTANT } from './constant';

/** The id of a card on the home tab, unique among the cards of one home. */
export const toCardId = (prefix?: string | null, id?: string | number | null): string =>
  `${prefix ?? ''}${DOMAIN_CONSTANT.TYPE_SEPARATOR}${id ?? ''}`;
