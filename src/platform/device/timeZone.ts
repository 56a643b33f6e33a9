import { getCalendars } from 'expo-localization';

/** The name of the phone's current time zone. It changes when the member travels. */
export const readTimeZone = () => getCalendars()[0]?.timeZone;
