import type { LoggedNavigation } from '@/store/domain/log/actions';

/** For the analytics log: the press was on the home tab. */
export const homeLogSource: LoggedNavigation = { state: { routeName: 'Service' } };
