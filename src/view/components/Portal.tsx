import {
  createContext,
  useContext,
  useId,
  useLayoutEffect,
  useMemo,
  useState,
  type ReactNode,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemeContext, useTheme } from '../theme';

interface Host {
  put: (key: string, layer: ReactNode) => void;
  remove: (key: string) => void;
}

const HostContext = createContext<Host>({ put: () => {}, remove: () => {} });

/** Draws what Portals below it hold above everything else, the latest on top. */
export const PortalHost = ({ children }: { children: ReactNode }) => {
  const [layers, setLayers] = useState<ReadonlyMap<string, ReactNode>>(() => new Map());
  const host = useMemo<Host>(
    () => ({
      put: (key, layer) => setLayers((current) => new Map(current).set(key, layer)),
      remove: (key) =>
        setLayers((current) =>
          current.has(key) ? new Map([...current].filter(([other]) => other !== key)) : current,
        ),
    }),
    [],
  );
  return (
    <HostContext.Provider value={host}>
      <View style={styles.ground}>{children}</View>
      {[...layers].map(([key, layer]) => (
        <View key={key} style={styles.layer}>
          {layer}
        </View>
      ))}
    </HostContext.Provider>
  );
};

/** Draws its children above every screen, in the look of the place where it stands itself. */
export const Portal = ({ children }: { children: ReactNode }) => {
  useLayer(children);
  return null;
};

/** The same for a hook, which has no place in the drawing. Null takes the layer away. */
export const useLayer = (layer: ReactNode) => {
  const { put, remove } = useContext(HostContext);
  const key = useId();
  const theme = useTheme();
  useLayoutEffect(() => {
    if (layer === null) remove(key);
    else put(key, <ThemeContext.Provider value={theme}>{layer}</ThemeContext.Provider>);
  }, [put, remove, key, layer, theme]);
  useLayoutEffect(() => () => remove(key), [remove, key]);
};

const styles = StyleSheet.create({
  ground: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
