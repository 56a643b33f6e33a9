export interface TreeLine {
  path: string;
  depth: number;
  name: string;
  /** What stands behind the name, where nothing stands below it. */
  text?: string;
  /** Only branches are open or closed. */
  isOpen?: boolean;
}

/** Small records, such as the values of half an hour, fit a line. */
const SMALL = 4;

const isPlain = (value: unknown) => typeof value !== 'object' || value === null;
const isRow = (value: unknown) =>
  isPlain(value) || (Array.isArray(value) && value.every((part) => isPlain(part)));

const isBranch = (value: unknown): value is object => {
  if (isRow(value)) return false;
  const parts = Object.values(value as object);
  return parts.length > SMALL || !parts.every(isRow);
};

/** A record from top to bottom, line by line, without what lies below closed branches. */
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
