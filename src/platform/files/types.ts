/** The app's own files. Writes are atomic. */
export interface Files {
  /** Returns null if the file doesn't exist. */
  read: (name: string) => Promise<string | null>;
  write: (name: string, text: string) => Promise<void>;
}
