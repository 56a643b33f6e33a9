import { NavigationContext } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { useEffect, useEffectEvent } from 'react';
import { Text } from 'react-native';

import { backKey } from '@/platform/hardwareBack/backKey';

import { renderPart } from './form/testing';
import type { WebFrameProps } from './WebFrame.types';
import { WebView, type WebViewRouteParams } from './WebView';

const mockLoad = jest.fn();
const MockWebFrame = (props: WebFrameProps) => {
  const load = useEffectEvent(() => mockLoad(props));
  useEffect(() => load(), []);
  return <Text>{props.source.uri}</Text>;
};
jest.mock('./WebFrame', () => ({
  get WebFrame() {
    return MockWebFrame;
  },
}));
const mockSite = { id: 'site-1' };
jest.mock('@/store/core/site/selectors', () => ({
  selector: { getSelectedSite: () => mockSite },
}));

beforeEach(() => mockLoad.mockClear());

const draw = (params: WebViewRouteParams) => {
  const listeners: Record<string, Set<() => void>> = { focus: new Set(), blur: new Set() };
  const navigation = {
    isFocused: () => true,
    addListener: (event: string, listener: () => void) => {
      listeners[event]?.add(listener);
      return () => listeners[event]?.delete(listener);
    },
  } as never;
  renderPart(
    <NavigationContext.Provider value={navigation}>
      <WebView navigation={navigation} route={{ key: 'k', name: 'WebView', params }} />
    </NavigationContext.Provider>,
  );
  return (event: 'focus' | 'blur') => act(() => listeners[event]?.forEach((listen) => listen()));
};

test('a page loads once when it opens, and anew when the member comes back', () => {
  const tell = draw({
    title: '料金',
    webViewProps: {
      source: { uri: 'https://a.example/' },
      incognito: true,
      // Records from the cloud may hold anything.
      ...{ injectedJavaScript: 'steal()' },
    },
  });
  expect(mockLoad.mock.calls).toEqual([
    [{ title: '料金', source: { uri: 'https://a.example/' }, incognito: true }],
  ]);
  tell('blur');
  tell('focus');
  expect(mockLoad).toHaveBeenCalledTimes(2);
});

test('the address may depend on the home', () => {
  draw({
    webViewProps: { source: { uri: 'https://a.example/' } },
    toUri: ({ selectedSite }) => `https://b.example/${selectedSite.id}`,
  });
  expect(screen.getByText('https://b.example/site-1')).toBeOnTheScreen();
});

test.each([
  ['does nothing by itself', undefined, true],
  ['may be left to the phone', () => false, false],
])('the back key %s', (_, handlerBackPress, isTaken) => {
  const listen = jest.spyOn(backKey, 'addListener');
  draw({ handlerBackPress });
  expect(listen.mock.lastCall?.[0]()).toBe(isTaken);
});
