import { svgIcons } from '@/assets/icons';

const pictures: Record<string, string> = {
  bitcoin: svgIcons.bitcoin,
  ethereum: svgIcons.ethereum,
};

/** Other coins have none. */
export const findCoinPicture = (coinId = '') => pictures[coinId];
