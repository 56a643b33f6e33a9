import type { DialogProps } from '@/store/runtime/dialog';

type Factory = (...args: never[]) => DialogProps | null;

export interface DialogMap {
  [name: string]: Factory | DialogMap;
}

type Named<Map> = {
  [Name in keyof Map]: Map[Name] extends (...args: infer Args) => DialogProps | null
    ? (...args: Args) => DialogProps
    : Named<Map[Name]>;
};

/** Gives every dialog the name of its factory, so that it can be told apart when it is counted. */
export const createDialogMap = <Map extends DialogMap>(map: Map): Named<Map> =>
  Object.fromEntries(
    Object.entries(map).map(([name, entry]) => [
      name,
      typeof entry === 'function'
        ? (...args: never[]) => ({ name: entry.name, ...entry(...args) })
        : createDialogMap(entry),
    ]),
  ) as Named<Map>;
