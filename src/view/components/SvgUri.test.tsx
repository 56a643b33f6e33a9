import { render, screen } from '@testing-library/react-native';
import { Path, Svg } from 'react-native-svg';

import { svgIcons } from '@/assets/icons';

import { SvgUri, type SvgUriProps } from './SvgUri';

const svg = (body: string, attributes = 'viewBox="0 0 16 5"') =>
  `<svg xmlns="http://www.w3.org/2000/svg" ${attributes}>${body}</svg>`;

const draw = (svgXmlData: string, props?: SvgUriProps) =>
  render(<SvgUri svgXmlData={svgXmlData} {...props} />);

const shapes = () => screen.UNSAFE_getAllByType(Path).map(({ props }) => props);

const sheet = '<style>.a, .b { fill: #111111; stroke: none } .b { fill: #222222 }</style>';

test.each<[string, string, SvgUriProps, (string | undefined)[]]>([
  ['keeps its own colours', '<path fill="#333333" d=""/>', {}, ['#333333']],
  ['ignores `fill` if it is false', '<path fill="#333333" d=""/>', { fill: false }, ['#333333']],
  [
    'gives all shapes the colour of `fill`',
    '<path fill="#333333" d=""/><path d=""/>',
    { fill: 'red' },
    ['red', 'red'],
  ],
  [
    'replaces the colour of an inline style',
    '<path style="fill:rgb(1, 2, 3)" d=""/>',
    { fill: 'red' },
    ['red'],
  ],
  ['keeps the fill "none"', '<path fill="none" d=""/>', { fill: 'red' }, ['none']],
  [
    'keeps the fill "none" that a shape inherits from its group',
    '<g fill="none"><path d=""/></g>',
    { fill: 'red' },
    [undefined],
  ],
  [
    'fills a coloured shape in a group with the fill "none"',
    '<g fill="none"><path fill="#333333" d=""/></g>',
    { fill: 'red' },
    ['red'],
  ],
  [
    'prefers class colours to attributes, and inline colours to classes',
    `${sheet}<path class="b" fill="#333333" d=""/><path class="a" style="fill:#444444" d=""/>`,
    {},
    ['#222222', '#444444'],
  ],
  ['replaces a class colour', `${sheet}<path class="a" d=""/>`, { fill: 'red' }, ['red']],
  [
    'keeps class colours with `useSvgCss`',
    `${sheet}<path class="a" d=""/><path d=""/>`,
    { fill: 'red', useSvgCss: true },
    ['#111111', 'red'],
  ],
  [
    'takes the current colour from the group around a shape',
    '<g color="#555555"><path fill="currentColor" d=""/></g>',
    {},
    ['#555555'],
  ],
])('%s', (_, body, props, fills) => {
  draw(svg(body), props);
  expect(shapes().map(({ fill }) => fill)).toEqual(fills);
});

test('strokes keep their colour', () => {
  draw(svg('<path fill="#FFFFFF" stroke="#000000" d=""/>'), { fill: 'red' });
  expect(shapes()).toMatchObject([{ fill: 'red', stroke: '#000000' }]);
});

test.each(['mimamori_icon', 'paypay'] as const)('%s stays partly white in any colour', (name) => {
  draw(svgIcons[name], { fill: 'black' });
  const colours = shapes().map(({ fill, stroke }) => (fill === 'none' ? stroke : fill));
  expect(colours).toContainEqual(expect.stringMatching(/^#F[EF]F[EF]F[EF]$/));
});

test('ignores titles, descriptions and masks that drawing tools leave behind', () => {
  draw(
    '<?xml version="1.0" encoding="UTF-8"?>' +
      svg(
        '<!-- Generator --><title>Logo</title><desc>A logo</desc>' +
          '<defs><mask id="a"><path d="M0 0h1"/></mask></defs><path mask="url(#a)" d="M0 0h2"/><path mask="url(#gone)" d="M0 0h3"/>',
      ),
  );
  expect(screen.queryByText(/logo/i)).toBeNull();
  expect(shapes().filter(({ mask }) => mask)).toEqual([]);
});

test.each<[string, string, SvgUriProps, object]>([
  [
    'its declared size',
    'width="40px" height="33px" viewBox="0 0 80 66"',
    {},
    { width: 40, height: 33 },
  ],
  [
    'the size in its style',
    'viewBox="0 0 512 512" style="width:256px;height:256px"',
    {},
    { width: 256, height: 256 },
  ],
  ['the size of its view box', 'viewBox="0 0 87 142"', {}, { width: 87, height: 142 }],
  [
    'its size as the view box',
    'width="60" height="60"',
    {},
    { width: 60, height: 60, viewBox: '0 0 60 60' },
  ],
  [
    'the given width and height',
    'viewBox="0 0 16 5"',
    { width: 30, height: 30 },
    { width: 30, height: 30 },
  ],
  [
    'a width in proportion to the given height',
    'viewBox="0 0 28 24"',
    { height: 12 },
    { width: 14, height: 12 },
  ],
  [
    'a given percentage of its parent',
    'viewBox="0 0 87 128"',
    { width: 100, height: '100%' },
    { width: 100, height: '100%' },
  ],
])('a picture takes %s', (_, attributes, props, expected) => {
  draw(svg('<path d=""/>', attributes), props);
  expect(screen.UNSAFE_getByType(Svg).props).toMatchObject(expected);
});

test('renders an empty box without markup', () => {
  const { toJSON } = render(<SvgUri width={20} height={20} />);
  expect(toJSON()).toMatchObject({
    props: { style: [{ width: 20, height: 20 }, undefined] },
    children: null,
  });
});
