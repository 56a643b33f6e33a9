type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const has = (record: Fields, keys: readonly string[]) =>
  keys.every((key) => record[key] !== undefined && record[key] !== null);

/** Returns the status of a failed request, or undefined if there was no response. */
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
 * For deletions: a 404 counts as success, because an earlier response may have been lost, or
 * another phone may have deleted the record.
 */
export const orGone = <Answer>(deletion: Promise<Answer>) => nullIfStatus(deletion, 404);

/** Creates an error like that of a 404, for a record that is missing in a list. */
export const toMissing = (message: string) =>
  Object.assign(new Error(message), { response: { status: 404 } });

/** Returns the code with which the server explains a failure, if there is one. */
export const reasonOf = (error: unknown) =>
  (error as { response?: { data?: { code?: unknown } | null } } | undefined)?.response?.data?.code;

/** Returns a response as a record. Throws if it isn't one, or lacks a required field. */
export const toRecord = <Item extends object>(
  data: unknown,
  ...required: (keyof Item & string)[]
): Item => {
  if (isRecord(data) && has(data, required)) return data as Item;
  throw new Error('The server gave an answer that makes no sense');
};

/** Returns a response as a list, without invalid entries. Throws if it isn't a list. */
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

/** Parses a list of records in JSON. Returns an empty list if the text is invalid. */
export const parseJsonToArray = <Item extends object>(text?: string | null): Item[] => {
  const value = parseJson(text);
  return Array.isArray(value) ? toList(value) : [];
};

export const parseJsonToObject = (text?: string | null): Fields => {
  const value = parseJson(text);
  return isRecord(value) ? value : {};
};
