import { settings } from '@/config/settings';
import { sendRequest } from '@/platform/rest';
import { isMaintenance } from '@/store/domain/appService/errorStatus';

/** The parameters that a service's sign-in page passes to the app. */
export type CallbackData = Record<string, string>;

/**
 * Returns the parameters of the callback address, or null for any other address. One that only
 * contains the callback address could bring somebody else's tokens.
 */
export const readCallback = (address: string, required: string): CallbackData | null => {
  if (!URL.canParse(address)) return null;
  const { origin, pathname, search } = new URL(address);
  // Pages append a "?" of their own.
  const query = new URLSearchParams(search.split('?')[1]);
  const expected = new URL(settings.signInRedirectUrl);
  const isCallback = origin === expected.origin && pathname === expected.pathname;
  return isCallback && query.get(required) ? Object.fromEntries(query) : null;
};

/** Whether a page reports maintenance. False if it doesn't respond. */
export const maintenanceChecker = async (uri: string): Promise<boolean> => {
  try {
    await sendRequest({ method: 'GET', url: uri, timeout: settings.requestTimeout });
    return false;
  } catch (error) {
    return isMaintenance(error);
  }
};
