import { ORVEL_API } from '@/config/envMap';

import { apiWrapper } from './apiWrapper';

export interface ChangeIdRequest {
  confirmationType: 'email' | 'sms' | 'call';
  email?: string;
  phone?: string;
}

export const userChangeIdApi = {
  changeId: (body: ChangeIdRequest) => apiWrapper.post(ORVEL_API, '/users/changeid', { body }),
  resendChangeId: (body: ChangeIdRequest) =>
    apiWrapper.post(ORVEL_API, '/users/changeid/resend', { body }),
  confirmChangeId: (body: ChangeIdRequest & { confirmationCode?: string }) =>
    apiWrapper.post(ORVEL_API, '/users/changeid/confirm', { body }),
};
