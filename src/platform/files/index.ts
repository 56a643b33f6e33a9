import { Directory, File, Paths } from 'expo-file-system';

import type { Files } from './types';

const folder = new Directory(Paths.document, 'state');

const toFile = (name: string) => new File(folder, name);
const toDraft = (name: string) => toFile(`${name}.new`);

export const files = {
  read: async (name) => {
    // An app that ended between the steps of a write has left the new text under its draft's name.
    const file = [toFile(name), toDraft(name)].find(({ exists }) => exists);
    return file ? file.text() : null;
  },
  write: async (name, text) => {
    if (!folder.exists) folder.create({ intermediates: true });
    const draft = toDraft(name);
    if (draft.exists) draft.delete();
    draft.create();
    draft.write(text);
    const file = toFile(name);
    if (file.exists) file.delete();
    draft.move(file);
  },
  remove: async (name) => {
    const file = toFile(name);
    if (file.exists) file.delete();
  },
} satisfies Files;
