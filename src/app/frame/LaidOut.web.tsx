import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** What is out of sight, but has a place. */
const kept = new Set<Keeper>();

const hides = ({ style }: HTMLElement) => style.display === 'none';

/** Whatever hides a screen, be it its own root or something around it, leaves it its place. */
class Keeper {
  private readonly hiders = new Set<HTMLElement>();
  private readonly observer = new MutationObserver((records) => {
    if (records.some(({ type }) => type === 'childList')) this.watchRoot();
    this.keep();
  });
  private isFolded = false;

  constructor(private readonly own: HTMLElement) {
    this.observer.observe(own, { childList: true });
    for (let node = own.parentElement; node; node = node.parentElement) {
      if (hides(node)) this.watch(node);
    }
    this.watchRoot();
    this.keep();
    kept.add(this);
  }

  private watchRoot() {
    for (const child of this.own.children) this.watch(child as HTMLElement);
  }

  private watch(node: HTMLElement) {
    this.observer.observe(node, { attributeFilter: ['style'] });
    this.hiders.add(node);
  }

  private keep() {
    if (this.isFolded) return;
    for (const node of this.hiders) {
      const { style } = node;
      if (hides(node)) {
        style.setProperty('display', 'flex', 'important');
        style.visibility = 'hidden';
      } else if (!style.getPropertyPriority('display')) {
        style.visibility = '';
      }
    }
  }

  /** What the stack moves to let another one open isn't laid out once more: it gives up its place. */
  fold(isFolded: boolean) {
    if (isFolded === this.isFolded) return;
    this.isFolded = isFolded;
    const [frame] = this.hiders;
    if (isFolded && frame) frame.style.display = 'none';
    this.keep();
  }

  end() {
    kept.delete(this);
    this.observer.disconnect();
    this.isFolded = false;
    this.keep();
  }
}

/** By then the screen that closed has gone, and the member reads what lay below. */
const SETTLED = 500;
const PAUSE = 100;
let unfolding: ReturnType<typeof setTimeout> | undefined;

const foldAll = () => {
  clearTimeout(unfolding);
  for (const keeper of kept) keeper.fold(true);
  return () => {
    const waiting = [...kept];
    const unfoldNext = () => {
      const next = waiting.pop();
      next?.fold(false);
      if (next) unfolding = setTimeout(unfoldNext, PAUSE);
    };
    unfolding = setTimeout(unfoldNext, SETTLED);
  };
};

/**
 * Browsers give no size to what is hidden, and would lay a whole screen out while the member waits
 * for it. One that waits for its first visit is out of sight in another way.
 */
export const LaidOut = ({ children }: { children: ReactNode }) => {
  const view = useRef<View>(null);
  const keeper = useRef<Keeper>(undefined);
  const isFocused = useIsFocused();
  const [isVisited, setIsVisited] = useState(isFocused);
  if (isFocused && !isVisited) setIsVisited(true);
  useLayoutEffect(() => {
    if (isVisited) return;
    const own = new Keeper(view.current as unknown as HTMLElement);
    keeper.current = own;
    return () => own.end();
  }, [isVisited]);
  useLayoutEffect(() => {
    if (!isFocused) return;
    // Only now everything around it has been shown.
    keeper.current?.end();
    return foldAll();
  }, [isFocused]);
  return (
    <View ref={view} style={styles.fill}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
