import { isMaintenance } from '../errorStatus';

/** How the data that a card shows stand. */
export const CARD_STATUS = {
  NORMAL: 'normal',
  ERROR: 'error',
  MAINTENANCE: 'maintenance',
} as const;

export type CardStatus = (typeof CARD_STATUS)[keyof typeof CARD_STATUS];

/** What a card says after its request has ended, with an error or without. */
export const judgeCardStatus = (error: unknown): CardStatus => {
  if (!error) return CARD_STATUS.NORMAL;
  return isMaintenance(error) ? CARD_STATUS.MAINTENANCE : CARD_STATUS.ERROR;
};

/** What was fetched for another home is no news of this one. */
export const toStatusOfHome = (
  status: CardStatus | undefined,
  recordSiteId: string | null,
  selectedSiteId: string | null | undefined,
): CardStatus | undefined =>
  status === CARD_STATUS.NORMAL && recordSiteId !== selectedSiteId ? CARD_STATUS.ERROR : status;
