/** Stores secrets. It can't list its keys. */
export interface SecureStorage {
  /** Rejects if reading keeps failing, which doesn't mean that the entry is missing. */
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
  removeItem: (key: string) => Promise<void>;
}
