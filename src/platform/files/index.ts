import { Directory, File, Paths } from 'expo-file-system';

import type { Files } from './types';

const folder = new Directory(Paths.document, 'state');

const toFile = (name: string) => new File(folder, name);
/** A text that is whole, but has not taken its file's place yet. */
const toSuccessor = (name: string) => toFile(`${name}.new`);

/** The file as it stands, after the last step of a write that the app's end has cut short. */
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
