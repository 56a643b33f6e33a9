import { Directory, File, Paths } from 'expo-file-system';

import type { Files } from './types';

const folder = new Directory(Paths.document, 'state');

const toFile = (name: string) => new File(folder, name);
/** A completely written text that hasn't replaced the file yet. */
const toSuccessor = (name: string) => toFile(`${name}.new`);

/** Returns the file, after completing a write that was interrupted before its last step. */
const toSettledFile = (name: string) => {
  const file = toFile(name);
  const successor = toSuccessor(name);
  if (!file.exists && successor.exists) successor.moveSync(file);
  return toFile(name);
};

export const files = {
  read: async (name) => {
    const file = toSettledFile(name);
    return file.exists ? file.text() : null;
  },
  write: async (name, text) => {
    folder.create({ intermediates: true, idempotent: true });
    const file = toSettledFile(name);
    const draft = toFile(`${name}.draft`);
    draft.create({ overwrite: true });
    draft.write(text);
    draft.moveSync(toSuccessor(name), { overwrite: true });
    draft.moveSync(file, { overwrite: true });
  },
} satisfies Files;
