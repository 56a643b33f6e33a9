import { act, screen } from '@testing-library/react-native';
import { AppState, Platform } from 'react-native';

import { open, rest, withPhone } from './app';

const phone = withPhone();

const isIos = Platform.OS === 'ios';

/** The view that the system draws the page in. */
const getView = () => {
  const [view] = screen.UNSAFE_root.findAll(
    ({ type, props }) => typeof type === 'string' && 'newSource' in props,
  );
  return view!;
};

const tell = (event: string, nativeEvent: object) =>
  act(async () => getView().props[event]({ nativeEvent, persist: () => {} }));

const put = (state: 'background' | 'active') => {
  AppState.currentState = state;
  for (const [name, listener] of jest.mocked(AppState.addEventListener).mock.calls) {
    if (name === 'change') listener(state);
  }
};

test('who has followed a link, and put the phone away for long, finds the page that stood there', async () => {
  await phone.signIn('hanako');
  await phone.start();
  const [uri, url] = ['https://member.example/once', 'https://member.example/bill'];
  await open('WebView', { title: '料金', webViewProps: { source: { uri } } });
  expect(getView().props.newSource.uri).toBe(uri);
  await tell('onLoadingStart', { url });
  await tell('onLoadingFinish', { url });

  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now + 3_600_000);
  put('background');
  await tell(isIos ? 'onContentProcessDidTerminate' : 'onRenderProcessGone', { url });
  act(() => put('active'));
  await rest();
  expect(getView().props.newSource.uri).toBe(url);
});
