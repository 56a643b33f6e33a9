import { call, select } from 'typed-redux-saga';

import type { ExternalInfo } from '@/api/external';

import { selector as siteSelectors } from '../../../core/site/selectors';
import { DOMAIN_CONSTANT } from '../../constant';
import { fetchLinks } from '../external/module';
import { corvaneLumadexModule } from './module';

const { CORVANE_LUMADEX } = DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE;

/**
 * Finds this phone's link to the utility. It belongs to the member's own home, while the store only
 * has the links of the selected home. Empty if there is no link, or the request fails.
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
