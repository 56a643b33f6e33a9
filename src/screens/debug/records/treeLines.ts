export interface TreeLine {
  path: string;
  depth: number;
  name: string;
  /** The value behind the name, for lines that aren't branches. */
  text?: string;
  /** Undefined for lines that aren't branches. */
  isOpen?: boolean;
}

/** Records with up to this many plain fields fit on one line, such as a half hour's values. */
const SMALL = 4;

const isPlain = (value: unknown) => typeof value !== 'object' || value === null;
const isRow = (value: unknown) =>
  isPlain(value) || (Array.isArray(value) && value.every((part) => isPlain(part)));

const isBranch = (value: unknown): value is object => {
  if (isRow(value)) return false;
  const parts = Object.values(value as object);
  return parts.length > SMALL || !parts.every(isRow);
};

/** Returns the lines of a record from top to bottom, without those in closed branches. */
export const toLines = (record: object, closed: ReadonlySet<string>): TreeLine[] => {
  const lines: TreeLine[] = [];
  const add = (parent: object, above: string, depth: number) => {
    for (const [name, value] of Object.entries(parent) as [string, unknown][]) {
      const path = `${above}/${name}`;
      if (!isBranch(value)) {
        lines.push({ path, depth, name, text: JSON.stringify(value) ?? String(value) });
        continue;
      }
      const isOpen = !closed.has(path);
      lines.push({ path, depth, name, isOpen });
      if (isOpen) add(value, path, depth + 1);
    }
  };
  add(record, '', 0);
  return lines;
};
