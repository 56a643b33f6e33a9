import { envMap } from '@/config/envMap';

import { objectStorage } from './clients';
import { path } from './path';
import { noCacheHeaders, readPublicFile } from './storage';

/** Nobody can agree to nothing. */
const toWritten = <Text extends string | Uint8Array>(text: Text): Text => {
  if (!text.length) throw new Error('The terms are empty');
  return text;
};

export const termsApi = {
  /** The terms as text, for somebody who isn't signed in yet. */
  fetchTermsS3: async (groupId: string): Promise<string> => {
    const place = path`/public/terms/${groupId}/${groupId}.txt`;
    const { data } = await readPublicFile(
      'GET',
      envMap.currentEnv.termsUrl + place,
      noCacheHeaders,
    );
    return toWritten(String(data).trim());
  },
  /** The terms of a member's own group, as bytes. */
  fetchTerms: async (groupId: string) =>
    toWritten(await objectStorage.download(`terms/${groupId}/${groupId}.txt`)),
};
