import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { parse, type XmlAST } from 'react-native-svg';

const assets = join(__dirname, '..');
const files = readdirSync(assets, { recursive: true, encoding: 'utf8' }).filter((file) =>
  file.endsWith('.svg'),
);

/** The SVG elements that Android and iOS render alike. */
const DRAWN_EVERYWHERE = new Set(['svg', 'g', 'path', 'rect', 'circle', 'ellipse']);

test.each(files)('%s is valid and contains only elements that all phones render', (file) => {
  const markup = readFileSync(join(assets, file), 'utf8');
  const tags = new Set<string>();
  let box = '';
  parse(markup, (root: XmlAST) => {
    const collect = ({ tag, children }: XmlAST) => {
      tags.add(tag);
      for (const child of children) if (typeof child === 'object') collect(child);
    };
    collect(root);
    box = `0 0 ${root.props.width} ${root.props.height}`;
    expect(root.props.viewBox).toBe(box);
    return root;
  });
  expect(box).not.toBe('');
  expect([...tags].filter((tag) => !DRAWN_EVERYWHERE.has(tag))).toEqual([]);
  expect(markup).not.toMatch(/NaN|undefined/);
});
