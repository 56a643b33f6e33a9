import { fireEvent, screen } from '@testing-library/react-native';

import { learnServerTime } from '@/platform/serverTime';
import { fetchSiteImage } from '@/store/core/site/actions';

import { createKitStore } from '../testing/kitStore';
import { mount } from '../testing/mount';
import { Image } from './Image';

const toAddress = (path: string, secondsAgo: number) => {
  const signedAt = new Date(Date.now() - secondsAgo * 1000).toISOString();
  const date = signedAt.replace(/[-:]|\.\d+/g, '');
  return `https://files.test${path}?X-Amz-Date=${date}&X-Amz-Expires=600`;
};
const HOME = '/public/site/home-1/welcome';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-12-22T09:00:00.500Z') }));
afterEach(() => jest.useRealTimers());

const fail = (uri: string, onError?: () => void) => {
  const { store, actions } = createKitStore();
  mount(<Image testID="picture" source={{ uri }} onError={onError} />, { store });
  fireEvent(screen.getByTestId('picture'), 'error', { nativeEvent: { error: '403' } });
  return actions;
};

test("requests a new address for a home's picture when the signed address has expired", () => {
  expect(fail(toAddress(HOME, 601))).toEqual([
    expect.objectContaining({ type: fetchSiteImage.request.type, payload: 'home-1' }),
  ]);
});

test("checks the age of an address by the servers' clock", () => {
  learnServerTime(new Date(Date.now() + 3600e3).toUTCString(), true);
  expect(fail(toAddress(HOME, 602 - 3600))).toHaveLength(1);
  learnServerTime(new Date().toUTCString(), true);
});

test.each([
  ['an address in its last second', toAddress(HOME, 600)],
  ['an unsigned address', `https://files.test${HOME}`],
  ['a picture that belongs to no home', toAddress('/public/', 9000)],
  ['an address with a broken escape', `${toAddress(HOME, 9000)}&name=%E3%8`],
])('requests no new address for %s', (_, uri) => {
  const onError = jest.fn();
  expect(fail(uri, onError)).toEqual([]);
  expect(onError).toHaveBeenCalledTimes(1);
});
