import { flushSync } from 'react-dom';
import { UIManager } from 'react-native';

type Answer = (x: number, y: number, width: number, height: number) => void;

const waiting: { node: HTMLElement; answer: Answer }[] = [];

/** What is out of sight has no size, and phones don't speak of it. */
const isLaidOut = ({ offsetParent, isConnected }: HTMLElement) => isConnected && !!offsetParent;

const toLayout = (node: HTMLElement) => {
  const { offsetLeft, offsetTop, offsetWidth, offsetHeight, offsetParent, parentElement } = node;
  // Nearly everything is placed within its parent.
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
 * The browser would lay the page out once more for each size that a screen asks for, and the screen
 * would be drawn after each answer. So all are read at once, while the layout is fresh, and answered
 * together.
 */
const measure = (node: HTMLElement, answer: Answer) => {
  if (!waiting.length) queueMicrotask(answerAll);
  waiting.push({ node, answer });
};

Object.assign(UIManager, { measure });
