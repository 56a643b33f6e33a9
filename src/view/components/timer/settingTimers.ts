import { tName } from '@/translations';

const MINUTE = 60 * 1000;

/** The times after which the member is reminded, in milliseconds. `$t(…)` inserts another text. */
export const SETTING_TIMER_LIST = [
  { value: 30 * MINUTE, label: '30$t(After minutes)' },
  { value: 60 * MINUTE, label: '1$t(After hours)' },
  { value: 120 * MINUTE, label: '2$t(After hours)' },
  { value: 180 * MINUTE, label: '3$t(After hours)' },
  { value: 'none', label: 'No setting' },
] as const;

/** The same choices with translated labels. */
export const toI18LabelList = <Item extends { label: string }>(list: readonly Item[] = []) =>
  list.map((item) => ({ ...item, label: tName(item.label) }));
