import { isMaintenance } from '../errorStatus';

/** The status of the data that a card shows. */
export const CARD_STATUS = {
  NORMAL: 'normal',
  ERROR: 'error',
  MAINTENANCE: 'maintenance',
} as const;

export type CardStatus = (typeof CARD_STATUS)[keyof typeof CARD_STATUS];

/** Returns a card's status after its request. `error` is empty after a success. */
export const judgeCardStatus = (error: unknown): CardStatus => {
  if (!error) return CARD_STATUS.NORMAL;
  return isMaintenance(error) ? CARD_STATUS.MAINTENANCE : CARD_STATUS.ERROR;
};

/** Returns ERROR instead of NORMAL if the stored data belong to another home. */
export const toStatusOfHome = (
  status: CardStatus | undefined,
  recordSiteId: string | null,
  selectedSiteId: string | null | undefined,
): CardStatus | undefined =>
  status === CARD_STATUS.NORMAL && recordSiteId !== selectedSiteId ? CARD_STATUS.ERROR : status;
