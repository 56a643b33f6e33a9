import type { JSX } from 'react';
import { camelCase, parse, type XmlAST } from 'react-native-svg';

type Paint = Record<string, string | undefined>;

export interface Picture {
  viewBox: string;
  width: number;
  height: number;
  children: (JSX.Element | string)[];
}

/**
 * Parses SVG markup and writes every colour into its shape's own attributes, because equal class
 * names would let pictures on one page change each other's colours.
 */
export const readPicture = (markup: string, fill?: string, keepClassColours = false) => {
  const root = parse(markup, (ast) => {
    const rules = readRules(ast);
    const paint = (node: XmlAST, inherited: Paint) => {
      const ofClass = classPaint(node, rules);
      const own: Paint = { ...(node.props as Paint), ...ofClass, ...(node.props.style as Paint) };
      const settled = {
        fill: own.fill ?? inherited.fill,
        color: own.color ?? inherited.color,
      };
      if (node !== ast) {
        const { class: _class, style: _style, mask: _mask, ...props } = own;
        if (props.fill === 'currentColor') props.fill = settled.color;
        if (fill && SHAPES.has(node.tag) && settled.fill !== 'none') {
          if (!(keepClassColours && ofClass.fill)) props.fill = fill;
        }
        node.props = props;
      }
      for (const child of node.children) if (typeof child === 'object') paint(child, settled);
    };
    paint(ast, {});
    return ast;
  });
  return root && toPicture(root.props as Record<string, unknown>, root.children);
};

const SHAPES = new Set('path rect circle ellipse polygon polyline line text tspan use'.split(' '));

const toPicture = (props: Record<string, unknown>, children: Picture['children']): Picture => {
  const style = props.style as Paint | undefined;
  const viewBox = typeof props.viewBox === 'string' ? props.viewBox : undefined;
  const [, , viewWidth, viewHeight] =
    viewBox
      ?.trim()
      .split(/[\s,]+/)
      .map(Number) ?? [];
  const width = parseFloat(String(props.width ?? style?.width ?? viewWidth));
  const height = parseFloat(String(props.height ?? style?.height ?? viewHeight));
  return { viewBox: viewBox ?? `0 0 ${width} ${height}`, width, height, children };
};

/** The class rules of the picture's own style sheet, by class name. */
const readRules = (node: XmlAST, rules = new Map<string, Paint>()) => {
  if (node.tag === 'style') {
    for (const [, selectors = '', body = ''] of node.children
      .join('')
      .matchAll(/([^{}]+)\{([^}]*)\}/g)) {
      for (const selector of selectors.split(',')) {
        const name = selector.trim().replace(/^\./, '');
        rules.set(name, { ...rules.get(name), ...readDeclarations(body) });
      }
    }
  }
  for (const child of node.children) if (typeof child === 'object') readRules(child, rules);
  return rules;
};

const readDeclarations = (body: string): Paint =>
  Object.fromEntries(
    body
      .split(';')
      .map((line) => line.split(':').map((part) => part.trim()))
      .filter(([name, value]) => name && value)
      .map(([name = '', value]) => [camelCase(name), value]),
  );

const classPaint = (node: XmlAST, rules: Map<string, Paint>): Paint =>
  Object.assign(
    {},
    ...String(node.props.class ?? '')
      .split(/\s+/)
      .map((name) => rules.get(name)),
  );
