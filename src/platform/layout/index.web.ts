import { flushSync } from 'react-dom';
import { UIManager } from 'react-native';

type Answer = (x: number, y: number, width: number, height: number) => void;

const waiting: { node: HTMLElement; answer: Answer }[] = [];

/** Whether the element is displayed. Phones report no size for others. */
const isLaidOut = ({ offsetParent, isConnected }: HTMLElement) => isConnected && !!offsetParent;

const toLayout = (node: HTMLElement) => {
  const { offsetLeft, offsetTop, offsetWidth, offsetHeight, offsetParent, parentElement } = node;
  // `offsetParent` is usually the parent element.
  const [x, y] =
    offsetParent === parentElement ? [0, 0] : [parentElement!.offsetLeft, parentElement!.offsetTop];
  return [offsetLeft - x, offsetTop - y, offsetWidth, offsetHeight] as const;
};

const answerAll = () => {
  const asked = waiting.splice(0).filter(({ node }) => isLaidOut(node));
  const layouts = asked.map(({ node }) => toLayout(node));
  flushSync(() => asked.forEach(({ answer }, index) => answer(...layouts[index]!)));
};

/**
 * Reads all requested sizes together, and then calls all callbacks. By default, the browser would
 * compute the layout again for each size, and render after each callback.
 */
const measure = (node: HTMLElement, answer: Answer) => {
  if (!waiting.length) queueMicrotask(answerAll);
  waiting.push({ node, answer });
};

Object.assign(UIManager, { measure });
