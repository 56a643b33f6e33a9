import { RatocAPI, RatocAuth, ratocPassword } from '@/api/ratoc';
import { SESSION_OVER } from '@/platform/identity';
import { REMOCON_CONSTANT } from '@/store/domain/service/remocon/categories';

import { findButton, findRemocon, toMaker } from './helper';

export interface Account {
  /** The member of this app. */
  memberId: string;
  email?: string;
}

const renewals = new Map<string, Promise<void>>();

/**
 * Has the account's session ready, so that a press waits for nothing but its signal. One that can't
 * be renewed any more is made anew, as long as the password is known.
 */
export const renewSession = ({ memberId, email }: Account): Promise<void> => {
  const renew = async () => {
    const client = RatocAuth(memberId);
    try {
      await client.getCredentials();
    } catch (error) {
      const password = ratocPassword.get(memberId);
      if ((error as { code?: string }).code !== SESSION_OVER || !email || !password) return;
      await client.signIn(email, password).catch(() => {});
    }
  };
  const running = renewals.get(memberId);
  if (running) return running;
  const renewal = renew().finally(() => renewals.delete(memberId));
  renewals.set(memberId, renewal);
  return renewal;
};

interface Signal extends Account {
  controlDeviceId?: string;
  /** The preset. */
  deviceId?: string;
  codeId?: string | readonly string[];
}

export interface SendResult {
  success: boolean;
  message?: string;
}

/** Lets a controller send one button's signal. It is never sent again: "power" twice is off again. */
export const sendSignal = async ({
  controlDeviceId,
  deviceId,
  codeId,
  ...account
}: Signal): Promise<SendResult> => {
  const isOther = toMaker(deviceId) === REMOCON_CONSTANT.MAKER.SONY;
  const body = {
    mac: controlDeviceId,
    irFormat: isOther ? 1 : 0,
    irData: findButton(findRemocon(deviceId), codeId).code,
  };
  try {
    await renewals.get(account.memberId);
    const { message } = await RatocAPI(account.memberId).put<{ message?: string }>('/ir-out', body);
    return { success: message === 'success', message };
  } catch (error) {
    const { response } = error as { response?: { data?: { message?: string } } };
    return { success: false, message: response?.data?.message };
  }
};
