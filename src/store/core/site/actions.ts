import type { SiteRecord } from '@/api/site';
import { toActionType } from '@/store/runtime/actionTypes';
import { toRequestActions, toSaveAction } from '@/store/runtime/requestActions';

import type { SiteImage } from './state';

export const actionType = toActionType('site', 'core');
const imageType = toActionType('siteImage', 'core.site');

export interface AllowSetting {
  id: string;
  subscribeAppPush: 0 | 1;
  subscribeMail: 0 | 1;
  subscribeMessage: 0 | 1;
}

export type SiteChange = Pick<SiteRecord, 'id'> &
  Partial<Pick<SiteRecord, 'name' | 'attribute' | 'option'>>;

export const saveSelectedSiteId = toSaveAction<string | null>(
  `${actionType.typePrefix}SAVE_SELECTED_SITE_ID`,
);
export const saveAllowSetting = toSaveAction<AllowSetting>(
  `${actionType.typePrefix}SAVE_ALLOW_SETTING`,
);
export const fetchSites = toRequestActions<void, Record<string, SiteRecord>>(actionType.FETCH_LIST);
export const fetchSite = toRequestActions<{ id: string }, SiteRecord>(actionType.FETCH);
export const createSite = toRequestActions<Partial<SiteRecord>, SiteRecord>(actionType.CREATE, {
  awaited: true,
});
export const updateSite = toRequestActions<SiteChange, SiteRecord>(actionType.UPDATE, {
  awaited: true,
});
export const deleteSite = toRequestActions<{ id: string }, { id: string }>(actionType.DELETE, {
  awaited: true,
});
export const fetchSiteImage = toRequestActions<string, string>(imageType.FETCH);
export const saveSiteImages = toSaveAction<Record<string, SiteImage>>(imageType.SAVE);
export const removeSiteImage = toSaveAction<{ id: string }>(imageType.REMOVE);
