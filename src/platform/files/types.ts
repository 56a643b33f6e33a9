/** The app's own files. A write is whole or not at all. */
export interface Files {
  /** Nothing when there is no such file. */
  read: (name: string) => Promise<string | null>;
  write: (name: string, text: string) => Promise<void>;
}
