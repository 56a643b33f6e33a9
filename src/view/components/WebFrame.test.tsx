import { act, render } from '@testing-library/react-native';

/** The phones' own half. */
const { WebFrame } = jest.requireActual<typeof import('./WebFrame')>('./WebFrame.tsx');
const { appState } = lumadexLevers;

type Told = Record<
  'onLoad' | 'onHttpError' | 'onError' | 'onContentProcessDidTerminate' | 'onRenderProcessGone',
  () => void
>;
let mockView: Told | undefined;
jest.mock('react-native-webview', () => ({
  WebView: (props: Told) => {
    mockView = props;
    return null;
  },
}));

const draw = () => {
  const told = { onFailure: jest.fn(), onRefusal: jest.fn(), onEnd: jest.fn() };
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
