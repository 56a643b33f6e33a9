import { svgIcons } from '@/assets/icons';

const pictures: Record<string, string> = {
  bitcoin: svgIcons.bitcoin,
  ethereum: svgIcons.ethereum,
};

/** Returns undefined for other coins. */
export const findCoinPicture = (coinId = '') => pictures[coinId];
