import type { Fields } from '../../context';
import { toPictureUrl } from '../storage/pictures';

type Door = [siteId: string, title: string, route: string, params?: Fields];

/** Cards with which the platform opens screens of the app. Many screens have no other door. */
const doors: Door[] = [
  ['homea', '機器の一覧', 'SettingDeviceList'],
  ['homea', 'サービスの追加', 'AddSetting'],
  ['homeh', '機器の一覧', 'SettingDeviceList'],
  ['homeh', 'サービスの追加', 'AddSetting'],
];

const toCard = ([siteId, title, route, params]: Door) => ({
  id: `door-${siteId}-${title}`,
  title,
  contents: {
    card: { title, image: { uri: toPictureUrl('house') }, buttons: [] },
    actionDisplayId: route,
    actionDisplayData: params,
  },
});

/** By home. */
export const createDoors = () => {
  const cards: Record<string, Fields[]> = {};
  for (const door of doors) (cards[door[0]] ??= []).push(toCard(door));
  return cards;
};
