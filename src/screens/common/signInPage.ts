import { settings } from '@/config/settings';
import { sendRequest } from '@/platform/rest';
import { isMaintenance } from '@/store/domain/appService/errorStatus';

/** What a service's page hands over when a member has signed in there. */
export type CallbackData = Record<string, string>;

/**
 * The tokens in an address, when it really is the place to which the page leads back. An address
 * that only quotes that place could bring in somebody else's.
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

/** Whether a page says that it is being worked on. Without an answer nobody knows. */
export const maintenanceChecker = async (uri: string): Promise<boolean> => {
  try {
    await sendRequest({ method: 'GET', url: uri, timeout: settings.requestTimeout });
    return false;
  } catch (error) {
    return isMaintenance(error);
  }
};
