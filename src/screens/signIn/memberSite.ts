import { apiClients } from '@/api/apiClients';
import { identity } from '@/api/clients';
import { externalApiConfig } from '@/config/envMap';
import { settings } from '@/config/settings';
import { analytics } from '@/platform/analytics';
import { device } from '@/platform/device';
import { sendRequest } from '@/platform/rest';

/** What the utility's page hands over when a member has signed in there. */
export type CallbackData = Record<string, string>;

/** The page on which a member signs in to a service. */
export const toSource = (serviceId: string) => ({
  uri: `${externalApiConfig.apiEndpoint}/authCustom/${encodeURIComponent(serviceId)}?deviceUniqueId=${encodeURIComponent(device.uniqueId)}`,
});

/**
 * The tokens in an address, when it really is the place to which the page leads back. An address
 * that only quotes that place could bring in somebody else's.
 */
export const readCallback = (address: string, required: string): CallbackData | null => {
  if (!URL.canParse(address)) return null;
  const { origin, pathname, searchParams } = new URL(address);
  const expected = new URL(settings.signInRedirectUrl);
  const isCallback = origin === expected.origin && pathname === expected.pathname;
  return isCallback && searchParams.get(required) ? Object.fromEntries(searchParams) : null;
};

const MAINTENANCE = 503;

/** Whether a page says that it is being worked on. Without an answer nobody knows. */
export const maintenanceChecker = async (uri: string): Promise<boolean> => {
  try {
    await sendRequest({ method: 'GET', url: uri, timeout: settings.requestTimeout });
    return false;
  } catch (error) {
    const { response } = error as { response?: { status: number } };
    return response?.status === MAINTENANCE;
  }
};

/** Turns the utility's tokens into a session of the app. The password is built anew each time. */
export const signInWithTokens = async (data: CallbackData): Promise<void> => {
  const { access_token, refresh_token, web_view_id, e_coupon_exchange_date } = data;
  const { email } = await apiClients.userInitial.lumadexSignUp({
    device_unique_id: device.uniqueId,
    access_token,
    refresh_token,
    web_view_id,
    e_coupon_exchange_date,
  });
  const user = await identity.signIn(email, settings.identityPasswordPrefix + web_view_id);
  try {
    analytics.setUserId(user.username);
    analytics.logEvent('login', { method: 'signIn' });
  } catch {
    // The member is in, counted or not.
  }
};
