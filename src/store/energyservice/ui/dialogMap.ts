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

/** Names each dialog after its factory, for the log. */
export const createDialogMap = <Map extends DialogMap>(map: Map): Named<Map> =>
  Object.fromEntries(
    Object.entries(map).map(([name, entry]) => [
      name,
      typeof entry === 'function'
        ? (...args: never[]) => ({ name: entry.name, ...entry(...args) })
        : createDialogMap(entry),
    ]),
  ) as Named<Map>;
