import { render } from '@testing-library/react-native';

/** The phones' own half. */
const { WebFrame } = jest.requireActual<typeof import('./WebFrame')>('./WebFrame.tsx');

type Told = Record<'onLoad' | 'onHttpError' | 'onError', () => void>;
let mockView: Told;
jest.mock('react-native-webview', () => ({
  WebView: (props: Told) => {
    mockView = props;
    return null;
  },
}));

test('a page that is refused at once has failed, and a later refusal is the page’s own affair', () => {
  const onFailure = jest.fn();
  render(<WebFrame source={{ uri: 'https://service.example/auth' }} onFailure={onFailure} />);
  mockView.onHttpError();
  expect(onFailure).toHaveBeenCalledTimes(1);
  mockView.onLoad();
  mockView.onHttpError();
  expect(onFailure).toHaveBeenCalledTimes(1);
  mockView.onError();
  expect(onFailure).toHaveBeenCalledTimes(2);
});
