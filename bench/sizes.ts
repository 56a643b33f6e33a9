import { readFileSync, statSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { gzipSync } from 'node:zlib';

import { findScript } from './builds';
import type { Row } from './table';

export const measureSizes = (build: string): Row[] => {
  const script = findScript(build, 'web');
  const transfer = gzipSync(readFileSync(script)).length;
  const bytecode = statSync(findScript(build, 'android', '.hbc')).size;
  return [
    { name: 'web transfer, compressed', value: toKilobytes(transfer), unit: 'KB' },
    { name: 'phone bytecode', value: toKilobytes(bytecode), unit: 'KB' },
    ...toContributors(script).slice(0, 10),
  ];
};

const toKilobytes = (bytes: number) => Math.round(bytes / 1000);

/** Adds up the sizes of the lines for each package or folder: no line contains two modules. */
const toContributors = (script: string): Row[] => {
  const map = new SourceMap(JSON.parse(readFileSync(`${script}.map`, 'utf8')));
  const sizes = new Map<string, number>();
  readFileSync(script, 'utf8')
    .split('\n')
    .forEach((line, index) => {
      const name = toOwner(findSource(map, index, line.length));
      sizes.set(name, (sizes.get(name) ?? 0) + Buffer.byteLength(line));
    });
  return [...sizes]
    .sort(([, one], [, other]) => other - one)
    .map(([name, bytes]) => ({ name: `… ${name}`, value: toKilobytes(bytes), unit: 'KB' }));
};

/** Returns the line's last source file. Code that the bundler has added has none. */
const findSource = (map: SourceMap, line: number, length: number) => {
  let column = length;
  while (column >= 0) {
    const entry = map.findEntry(line, column);
    if (!('originalSource' in entry) || entry.generatedLine !== line) return '';
    if (entry.originalSource) return entry.originalSource;
    column = entry.generatedColumn - 1;
  }
  return '';
};

/** Returns the package or the app's folder that a source file belongs to. */
const toOwner = (source: string) =>
  /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(source)?.[1] ??
  /(src\/[^/]+(?:\/[^/]+)?)\//.exec(source)?.[1] ??
  'data files';
