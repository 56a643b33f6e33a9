import { keyValue } from '@/platform/keyValue';
import { dateTime } from '@/translations';

/** In whole Unix seconds. */
export const currentTime = () => dateTime().unix();

const toKey = (customerIdInGroup: string | undefined, campaignId: string) =>
  `${customerIdInGroup ?? ''}_campaign_popup_hidden_until_time_${campaignId}`;

/** Hides a popup until the end of the day, in the phone's time zone. */
export const hidePopupToday = (customerIdInGroup: string | undefined, campaignId: string) =>
  keyValue.setItem(toKey(customerIdInGroup, campaignId), String(dateTime().endOf('day').unix()));

export const isPopupHidden = async (customerIdInGroup: string | undefined, campaignId: string) => {
  const until = await keyValue.getItem(toKey(customerIdInGroup, campaignId));
  return !!until && currentTime() <= Number(until);
};
