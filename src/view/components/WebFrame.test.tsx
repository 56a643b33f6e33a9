import { act, render } from '@testing-library/react-native';
import { Linking } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { createOnShouldStartLoadWithRequest } from 'react-native-webview/lib/WebViewShared';

import { system } from '@/platform/system';

/** The phones' own half. */
const { WebFrame } = jest.requireActual<typeof import('./WebFrame')>('./WebFrame.tsx');
const { appState } = lumadexLevers;

type Told = Record<
  'onLoad' | 'onHttpError' | 'onError' | 'onContentProcessDidTerminate' | 'onRenderProcessGone',
  () => void
>;
let mockView: (Told & WebViewProps) | undefined;
jest.mock('react-native-webview', () => ({
  WebView: (props: Told & WebViewProps) => {
    mockView = props;
    return null;
  },
}));

const draw = () => {
  const told = {
    onAddress: jest.fn(),
    onFailure: jest.fn(),
    onRefusal: jest.fn(),
    onEnd: jest.fn(),
  };
  render(<WebFrame source={{ uri: 'https://service.example/auth' }} {...told} />);
  return told;
};

test('a page that is refused at once is told of, and a later refusal is the page’s own affair', () => {
  const { onFailure, onRefusal } = draw();
  mockView!.onHttpError();
  mockView!.onLoad();
  mockView!.onHttpError();
  expect(onRefusal).toHaveBeenCalledTimes(1);
  expect(onFailure).not.toHaveBeenCalled();
  mockView!.onError();
  expect(onFailure).toHaveBeenCalledTimes(1);
});

describe.each(['onContentProcessDidTerminate', 'onRenderProcessGone'] as const)('%s', (end) => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => {
    jest.useRealTimers();
    appState.set();
  });

  test('a page that has ended out of sight is needed anew once the app is in front', () => {
    const { onEnd, onFailure } = draw();
    jest.advanceTimersByTime(60_000);
    appState.set('background');
    act(() => mockView![end]());
    expect(onEnd).not.toHaveBeenCalled();
    act(() => appState.set('active'));
    expect(onEnd).toHaveBeenCalledTimes(1);
    expect(onFailure).not.toHaveBeenCalled();
  });

  test('one that ends as it opens has failed, and doesn’t begin again and again', () => {
    const { onEnd, onFailure } = draw();
    act(() => mockView![end]());
    expect([onFailure, onEnd].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  });
});

/** What the library tells the system about an address that a page leads to. */
const mayLoad = (url: string, isTopFrame?: boolean) => {
  const answer = jest.fn();
  const { originWhitelist, onShouldStartLoadWithRequest } = mockView!;
  createOnShouldStartLoadWithRequest(
    answer,
    originWhitelist as string[],
    onShouldStartLoadWithRequest,
  )({ nativeEvent: { url, isTopFrame, lockIdentifier: 1 } } as never);
  return answer.mock.lastCall[0];
};

describe('where a page leads', () => {
  const leave = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  beforeEach(() => leave.mockClear());

  test.each(['about:srcdoc', 'blob:https://robots.example/1', 'data:text/html,<p>'])(
    'a frame may live at %s, and no whole page',
    (url) => {
      const { onAddress } = draw();
      expect(mayLoad(url, false)).toBe(true);
      expect(onAddress).not.toHaveBeenCalled();
      if (url !== 'about:srcdoc') expect(mayLoad(url, true)).toBe(false);
      expect(leave).not.toHaveBeenCalled();
    },
  );

  test('a telephone link leaves the app', () => {
    draw();
    expect(mayLoad('tel:0120000000', true)).toBe(false);
    expect(leave).toHaveBeenCalledWith('tel:0120000000');
  });

  test('what a page makes itself is no file for Android to save, whatever it is called', () => {
    draw();
    expect(mayLoad('data:text/html,<p>.pdf')).toBe(false);
  });

  test('a PDF is the next page on an iPhone, and Android saves it beside the one that stands', () => {
    const { onAddress } = draw();
    const file = 'https://service.example/bill.pdf';
    expect(mayLoad(file)).toBe(true);
    expect(onAddress).not.toHaveBeenCalled();
    system.os = 'ios';
    expect(mayLoad(file, true)).toBe(true);
    system.os = 'android';
    expect(onAddress).toHaveBeenCalledWith(file);
  });
});
