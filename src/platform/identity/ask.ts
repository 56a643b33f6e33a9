import { settings } from '@/config/settings';

import { HttpError, sendRequest } from '../rest';

const SERVICE = 'AWSCognitoIdentityProviderService';
const POOL = 'AWSCognitoIdentityService';

/** What is proven or set with a password. Everything else may arrive twice. */
const SENT_ONCE = ['RespondToAuthChallenge', 'ChangePassword'];

const ask =
  (service: string) =>
  async <Answer>(url: string, operation: string, body: object): Promise<Answer> => {
    try {
      const headers = {
        'Content-Type': 'application/x-amz-json-1.1',
        'X-Amz-Target': `${service}.${operation}`,
      };
      const { data } = await sendRequest({
        method: 'POST',
        url,
        headers,
        body,
        timeout: settings.requestTimeout,
        isIdempotent: !SENT_ONCE.includes(operation),
      });
      return data as Answer;
    } catch (error) {
      const type =
        error instanceof HttpError && (error.response.data as { __type?: string }).__type;
      // Callers tell refusals apart by their code. The name of its family may stand before it.
      throw type ? Object.assign(error, { code: type.split('#').pop() }) : error;
    }
  };

/** One call of the service that knows the members. */
export const askIdentityService = ask(SERVICE);
/** One call of the pool that opens the object storage for them. */
export const askIdentityPool = ask(POOL);
