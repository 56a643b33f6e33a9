import { setImmediate } from 'node:timers';

import { getViews, sendEvent, type View } from './renderer';

/** The sizes of the simulated phone, in points. */
export const SCREEN = { width: 360, height: 780 };
export const INSETS = { top: 47, right: 0, bottom: 34, left: 0 };
const ROW = 100;

const toHeight = ({ props: { height } }: View) => (typeof height === 'number' ? height : ROW);

/** The height in the style of a view or its only child. Without one, the parent's height counts. */
const findHeight = ({ props, children: [first, ...others] }: View): number | undefined => {
  if (typeof props.height === 'number') return props.height;
  const isFilling = props.flex || props.flexGrow || props.position === 'absolute';
  if (!first || others.length || isFilling) return undefined;
  return findHeight(first);
};

/** Returns the height of a scroll view's content. Rows without a height count as `ROW`. */
export const toContentHeight = ({ children: [content] }: View) =>
  (content?.children ?? []).reduce((sum, row) => sum + toHeight(row), 0);

/** The last event that was sent to each view, as JSON. */
const told = new Map<number, string>();
let isDue = false;

/** Sends layout events after rendering to the views that listen for them, as phones do. */
export const layOut = () => {
  if (isDue) return;
  isDue = true;
  setImmediate(() => {
    isDue = false;
    for (const view of getViews()) tellLayout(view, 0, SCREEN.height);
  });
};

const tellLayout = (view: View, y: number, height: number, isContent = false) => {
  const frame = { x: 0, y, width: SCREEN.width, height };
  if (view.props.onLayout) tell(view, 'topLayout', { layout: frame });
  if (view.name === 'RNCSafeAreaProvider') tell(view, 'topInsetsChange', { insets: INSETS, frame });
  let next = 0;
  for (const child of view.children) {
    if (view.name === 'RCTScrollView') tellLayout(child, 0, toContentHeight(view), true);
    else if (isContent) tellLayout(child, next, toHeight(child));
    else tellLayout(child, 0, findHeight(child) ?? height);
    next += toHeight(child);
  }
};

const tell = (view: View, type: string, event: object) => {
  const text = JSON.stringify(event);
  if (told.get(view.tag) === text) return;
  told.set(view.tag, text);
  sendEvent(view, type, event);
};
