/** Stores short texts permanently. */
export interface KeyValueStorage {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
  removeItem: (key: string) => Promise<void>;
  /** Pairs of a key and its text, read in one go. */
  getMany: (keys: readonly string[]) => Promise<readonly (readonly [string, string | null])[]>;
  getAllKeys: () => Promise<readonly string[]>;
}
