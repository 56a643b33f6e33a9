/** The phone's storage after the app has ended: AsyncStorage, secure storage and files. */
interface Memory {
  records: [string, string][];
  secrets: [string, string][];
  files: [string, string][];
}

export const records = new Map<string, string>();
export const secrets = new Map<string, string>();
export const files = new Map<string, string>();

export const remember = (memory: Memory) => {
  for (const [name, text] of memory.records) records.set(name, text);
  for (const [name, text] of memory.secrets) secrets.set(name, text);
  for (const [name, text] of memory.files) files.set(name, text);
};

export const toMemory = (): Memory => ({
  records: [...records],
  secrets: [...secrets],
  files: [...files],
});
