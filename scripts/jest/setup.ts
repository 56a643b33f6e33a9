import { toSettings } from '../../cloud/settings';

const entries = new Map<string, string>();

Object.assign(globalThis, {
  lumadexSettings: toSettings('http://cloud.test'),
  localStorage: {
    get length() {
      return entries.size;
    },
    key: (index: number) => [...entries.keys()][index] ?? null,
    getItem: (key: string) => entries.get(key) ?? null,
    setItem: (key: string, value: string) => void entries.set(key, value),
    removeItem: (key: string) => void entries.delete(key),
    clear: () => entries.clear(),
  },
});

// Many tests send responses in the wrong format on purpose.
const { error } = console;
console.error = (...texts: unknown[]) => {
  if ((texts[0] as Error | undefined)?.name !== 'FormatError') error(...texts);
};

// The menu's animation needs native code.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));

// Provides the window's size without the root component, which most tests don't render.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
