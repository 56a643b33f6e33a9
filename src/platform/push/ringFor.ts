import { MemoryStorage } from '../identity/memoryStorage';
import { push } from '.';
import type { LocalPushParams } from './types';

/** Milliseconds until a phone without a line tries again. */
const PAUSE = 30_000;

let member: string | null | undefined;

/**
 * The phone rings for the member who is signed in, and for nobody else: what the last one would hear
 * is taken back, and the new one's own reminders are set again.
 */
export const ringFor = async (next: string | null): Promise<void> => {
  member = next;
  const hasLeft = await push.leave().then(
    () => true,
    () => false,
  );
  // Whoever comes next has taken over meanwhile.
  if (member !== next) return;
  if (next) {
    await Promise.allSettled(readReminders(next).map((reminder) => push.schedule(reminder)));
  } else if (!hasLeft) {
    setTimeout(() => member === null && void ringFor(null), PAUSE);
  }
};

/** Has the phone remind a member, also after somebody else has used it. */
export const remind = async (username: string, reminder: LocalPushParams): Promise<void> => {
  await push.schedule(reminder);
  const date = Number(reminder.date);
  const reminders = [...readReminders(username), { ...reminder, date }];
  MemoryStorage.setItem(toKey(username), JSON.stringify(reminders));
};

const toKey = (username: string) => `reminders:${username}`;

/** Those that are still to come. */
const readReminders = (username: string): LocalPushParams[] =>
  (JSON.parse(MemoryStorage.getItem(toKey(username)) ?? '[]') as LocalPushParams[]).filter(
    ({ date }) => Number(date) > Date.now(),
  );
