import type { Member } from '../identity';
import { MemoryStorage } from '../identity/memoryStorage';
import { push } from '.';
import type { LocalPushParams } from './types';

/** Milliseconds until a phone without a line tries again. */
const PAUSE = 30_000;

let member: Member | null | undefined;

/**
 * The phone rings for the member who is signed in, and for nobody else: what the last one would hear
 * is taken back, and the new one's own reminders are set again.
 */
export const resetNotificationsFor = async (next: Member | null): Promise<void> => {
  member = next;
  const hasLeft = await push.unregister().then(
    () => true,
    () => false,
  );
  // Whoever comes next has taken over meanwhile.
  if (member !== next) return;
  if (next) {
    takeOver(next);
    await Promise.allSettled(readReminders(next.id).map((reminder) => push.schedule(reminder)));
  } else if (!hasLeft) {
    setTimeout(() => member === null && void resetNotificationsFor(null), PAUSE);
  }
};

/** Has the phone remind a member, also after somebody else has used it. */
export const remind = async (memberId: string, reminder: LocalPushParams): Promise<void> => {
  await push.schedule(reminder);
  save(memberId, [...readReminders(memberId), { ...reminder, date: Number(reminder.date) }]);
};

const toKey = (owner: string) => `reminders:${owner}`;

const save = (owner: string, reminders: LocalPushParams[]) =>
  MemoryStorage.setItem(toKey(owner), JSON.stringify(reminders));

/** Those that are still to come. */
const readReminders = (owner: string): LocalPushParams[] =>
  (JSON.parse(MemoryStorage.getItem(toKey(owner)) ?? '[]') as LocalPushParams[]).filter(
    ({ date }) => Number(date) > Date.now(),
  );

/** Earlier versions kept them by what the member signs in with, which can change. */
const takeOver = ({ id, username }: Member) => {
  const former = readReminders(username);
  if (former.length) save(id, [...readReminders(id), ...former]);
  MemoryStorage.removeItem(toKey(username));
};
