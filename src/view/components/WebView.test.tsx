import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useEffectEvent } from 'react';
import { Text } from 'react-native';

import { backKey } from '@/platform/hardwareBack/backKey';

import { mount } from '../testing/mount';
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

const draw = (params: WebViewRouteParams) =>
  mount<WebViewRouteParams>((props) => <WebView {...props} />, { params });

test('loads a page once, with the supported options only', () => {
  draw({
    title: '料金',
    webViewProps: {
      source: { uri: 'https://a.example/' },
      incognito: true,
      // Records from the server may contain anything.
      ...({ injectedJavaScript: 'steal()' } as object),
    },
  });
  expect(mockLoad.mock.calls).toEqual([
    [
      {
        title: '料金',
        source: { uri: 'https://a.example/' },
        incognito: true,
        onAddress: expect.any(Function),
        onFailure: expect.any(Function),
        onEnd: expect.any(Function),
      },
    ],
  ]);
});

const LINK = 'https://a.example/bill';

const openLink = (address = LINK) => {
  const drawn = draw({
    webViewProps: { source: { uri: 'https://a.example/', headers: { token: 'secret' } } },
  });
  mockLoad.mock.lastCall[0].onAddress(address);
  return drawn;
};

test.each([
  ['with its headers on the same site', LINK, { token: 'secret' }],
  ['without headers on another site', 'https://b.example/', undefined],
])('reloads the last page after a return to the screen, %s', async (_, address, headers) => {
  const { leave, comeBack } = openLink(address);
  await leave();
  await comeBack();
  expect(mockLoad).toHaveBeenCalledTimes(2);
  expect(mockLoad.mock.lastCall[0].source).toEqual({ uri: address, headers });
});

test('reloads the last page, not the first, after the system has ended it', () => {
  openLink();
  act(() => mockLoad.mock.lastCall[0].onEnd());
  expect(mockLoad).toHaveBeenCalledTimes(2);
  expect(mockLoad.mock.lastCall[0].source.uri).toBe(LINK);
});

test('shows a failure to load the page, and reloads the page when the member tries again', () => {
  openLink();
  act(() => mockLoad.mock.lastCall[0].onFailure());
  screen.getByText('この画面を表示できませんでした。');
  expect(screen.queryByText('https://a.example/')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'もう一度試す' }));
  expect(mockLoad).toHaveBeenCalledTimes(2);
  screen.getByText(LINK);
});

test('loads the address that `toUri` returns for the selected home', () => {
  draw({
    webViewProps: { source: { uri: 'https://a.example/' } },
    toUri: ({ selectedSite }) => `https://b.example/${selectedSite.id}`,
  });
  expect(screen.getByText('https://b.example/site-1')).toBeOnTheScreen();
});

test.each([
  ['does nothing by default', undefined, true],
  ['is left to the phone if `handlerBackPress` returns false', () => false, false],
])('the back key %s', (_, handlerBackPress, isTaken) => {
  const listen = jest.spyOn(backKey, 'addListener');
  draw({ handlerBackPress });
  expect(listen.mock.lastCall?.[0]()).toBe(isTaken);
});
