/** For what opens somebody's door. It can't list its keys. */
export interface SecureStorage {
  /** Rejects when the phone refuses for good, which doesn't mean that nothing is there. */
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
  removeItem: (key: string) => Promise<void>;
}
