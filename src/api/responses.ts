type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const has = (record: Fields, keys: readonly string[]) =>
  keys.every((key) => record[key] !== undefined && record[key] !== null);

/** The status with which a server refused; nothing when there was no answer. */
export const statusOf = (error: unknown) =>
  (error as { response?: { status?: number } } | undefined)?.response?.status;

/** Returns null if the server refuses the request with one of these statuses. */
export const nullIfStatus = async <Answer>(
  request: Promise<Answer>,
  ...statuses: number[]
): Promise<Answer | null> => {
  try {
    return await request;
  } catch (error) {
    if (statuses.includes(statusOf(error) ?? 0)) return null;
    throw error;
  }
};

/**
 * For deletions: what has gone already is deleted too. An earlier answer may have been lost on its
 * way, or another phone was quicker.
 */
export const orGone = <Answer>(deletion: Promise<Answer>) => nullIfStatus(deletion, 404);

/** For a record that is missing in a list which was just read: as if its own address had been asked. */
export const toMissing = (message: string) =>
  Object.assign(new Error(message), { response: { status: 404 } });

/** Why the platform refused; nothing when it gave no reason. */
export const reasonOf = (error: unknown) =>
  (error as { response?: { data?: { code?: unknown } | null } } | undefined)?.response?.data?.code;

/**
 * An answer as the record that it should be. One that is something else, or lacks the fields
 * without which nobody can use it, rejects like a failed request.
 */
export const toRecord = <Item extends object>(
  data: unknown,
  ...required: (keyof Item & string)[]
): Item => {
  if (isRecord(data) && has(data, required)) return data as Item;
  throw new Error('The server gave an answer that makes no sense');
};

/** An answer as the list that it should be. Entries that nobody can use are left out. */
export const toList = <Item extends object>(
  data: unknown,
  ...required: (keyof Item & string)[]
): Item[] => {
  if (!Array.isArray(data)) throw new Error('The server gave an answer that makes no sense');
  return data.filter((item) => isRecord(item) && has(item, required)) as Item[];
};

/**
 * Like `toRecord`, but null counts as an empty record. Fields that are absent or null get their
 * value from `defaults`.
 */
export const toOptionalRecord = <Item extends object>(data: unknown, defaults: Item): Item => {
  const record = toRecord<Item>(data ?? {});
  const missing = Object.entries(defaults).filter(([name]) => !has(record as Fields, [name]));
  return { ...record, ...Object.fromEntries(missing) };
};

/**
 * Like `toList`, but null and an absent list count as empty. Only for lists whose wrong "none"
 * neither destroys stored data nor repeats a payment.
 */
export const toOptionalList = <Item extends object>(
  data: unknown,
  ...required: (keyof Item & string)[]
): Item[] => toList(data ?? [], ...required);

const parseJson = (text: string | null | undefined): unknown => {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return undefined;
  }
};

/** A list that stands as JSON in a field. One that can't be read is empty. */
export const parseJsonToArray = <Item>(text?: string | null): Item[] => {
  const value = parseJson(text);
  return Array.isArray(value) ? value : [];
};

export const parseJsonToObject = (text?: string | null): Fields => {
  const value = parseJson(text);
  return isRecord(value) ? value : {};
};
