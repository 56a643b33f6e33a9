import { useSelector } from 'react-redux';

import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import type { AppServiceItem } from '@/store/domain/appService/card/cardSlice';

const { isOpening } = domain.selectors.appService.weblink.weblink;

/** Whether the card's page is being opened. Its address is requested from the server first. */
export const useIsOpening = ({ id }: AppServiceItem) =>
  useSelector((state: AppState) => isOpening(state, id));
