import { ORVEL_API } from '@/config/envMap';

import { apiWrapper } from './apiWrapper';
import { toRecord } from './responses';

export interface ContactRequest {
  title: string;
  body: string;
  siteId?: string;
  appInfo: object;
}

export const contactsApi = {
  contactUs: async (body: ContactRequest) =>
    toRecord<{ no: string | number }>(await apiWrapper.post(ORVEL_API, '/contacts', { body })),
};
