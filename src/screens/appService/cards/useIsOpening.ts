import { useSelector } from 'react-redux';

import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import type { AppServiceItem } from '@/store/domain/appService/card/cardSlice';

const { isOpening } = domain.selectors.appService.weblink.weblink;

/** Each address of the member site is asked for, which can take a while. */
export const useIsOpening = ({ id }: AppServiceItem) =>
  useSelector((state: AppState) => isOpening(state, id));
