import { UI_REQUEST_STATUS } from './requestStatus';

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Returns a stored value that screens can rely on: fields that are missing, or that aren't the
 * expected record or list, get their initial value. What was loading when the app ended is idle.
 */
export const restoreValue = (initial: unknown, stored: unknown): unknown => {
  if (stored === undefined) return initial;
  if (Array.isArray(initial)) return Array.isArray(stored) ? stored : initial;
  if (!isRecord(initial)) return isRecord(stored) ? toIdle(stored) : stored;
  if (!isRecord(stored)) return initial;
  const fields = Object.entries(initial).map(([key, value]) => [
    key,
    restoreValue(value, Object.hasOwn(stored, key) ? stored[key] : undefined),
  ]);
  return toIdle({ ...stored, ...Object.fromEntries(fields) });
};

const toIdle = (record: Fields): Fields => {
  if (record.loading === true) {
    return {
      ...record,
      loading: false,
      ...('loadingLabel' in record && { loadingLabel: '' }),
      failure: false,
      error: null,
    };
  }
  const isStatus = record.request === true && 'success' in record && 'failure' in record;
  return isStatus ? { ...record, ...UI_REQUEST_STATUS.init } : record;
};
