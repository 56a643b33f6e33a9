import type { LoggedNavigation } from '@/store/domain/log/actions';

/** Where the cards are, for those who count the presses. */
export const homeLogSource: LoggedNavigation = { state: { routeName: 'Service' } };
