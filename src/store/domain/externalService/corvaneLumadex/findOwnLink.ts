import { call, select } from 'typed-redux-saga';

import type { ExternalInfo } from '@/api/external';

import { selector as siteSelectors } from '../../../core/site/selectors';
import { DOMAIN_CONSTANT } from '../../constant';
import { fetchLinks } from '../external/module';
import { corvaneLumadexModule } from './module';

const { CORVANE_LUMADEX } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

/**
 * This phone's key to the utility lies in the member's own home. The state knows the links of the
 * selected one only. Empty when there is none, or when it can't be had.
 */
export function* findOwnLink(): Generator<unknown, Partial<ExternalInfo>> {
  const known = yield* select(corvaneLumadexModule.selector.getExternalInfo);
  const homeId = yield* select(siteSelectors.getMainSiteId);
  if (known.id || !homeId) return known;
  try {
    const links = yield* call(fetchLinks, homeId);
    return links.find(({ serviceId }) => serviceId === CORVANE_LUMADEX) ?? known;
  } catch {
    return known;
  }
}
