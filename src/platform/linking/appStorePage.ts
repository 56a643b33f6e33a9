import { APP_STORE_INFO } from '@/config/constants';

import { system } from '../system';
import { linkOpener } from '.';
import { openUrl } from './openUrl';

const { appStoreId, appStoreLocale, playStoreId } = APP_STORE_INFO;

const PAGES = {
  ios: `//apps.apple.com/${appStoreLocale}/app/id${appStoreId}`,
  android: `//play.google.com/store/apps/details?id=${playStoreId}`,
};
const IN_STORE = {
  ios: `itms-apps:${PAGES.ios}`,
  android: `market://details?id=${playStoreId}`,
};

/** Opens this app's page in the phone's store, or on the store's web site where there is none. */
export const openAppStorePage = async () => {
  const inStore = IN_STORE[system.os];
  const canOpen = await linkOpener.canOpen(inStore).catch(() => false);
  await openUrl(canOpen ? inStore : `https:${PAGES[system.os]}`);
};
