import { envMap } from '@/config/envMap';

import { objectStorage } from './clients';
import { path } from './path';
import { noCacheHeaders, readPublicFile } from './storage';

export const termsApi = {
  /** The terms as text, for somebody who isn't signed in yet. */
  fetchTermsS3: async (groupId: string): Promise<string> => {
    const place = path`/public/terms/${groupId}/${groupId}.txt`;
    const { data } = await readPublicFile(
      'GET',
      envMap.currentEnv.termsUrl + place,
      noCacheHeaders,
    );
    return String(data);
  },
  /** The terms of a member's own group, as bytes. */
  fetchTerms: (groupId: string) => objectStorage.download(`terms/${groupId}/${groupId}.txt`),
};
