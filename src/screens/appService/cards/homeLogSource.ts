import type { LoggedNavigation } from '@/store/domain/log/actions';

/** Tells the analytics log that a card was pressed on the home tab. */
export const homeLogSource: LoggedNavigation = { state: { routeName: 'Service' } };
