import { act, screen } from '@testing-library/react-native';
import { AppState, StyleSheet, type ViewStyle } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { ReactTestInstance } from 'react-test-renderer';

import { loadApp, waitForRequests, withPhone } from './app';

const phone = withPhone();

test("sends no request when it is started in the background, and leaves space for the system's bars when it opens", async () => {
  await phone.signIn('hanako');
  phone.cloud.clearRequests();
  AppState.currentState = 'background';
  await loadApp();
  await waitForRequests();
  expect(phone.cloud.requests().map(({ path }) => path)).toEqual([]);
  AppState.currentState = 'active';
  for (const [, tell] of jest.mocked(AppState.addEventListener).mock.calls) tell('active');
  await phone.start();
  // Without a window, the app didn't get the size of the bars when it started.
  expect(initialWindowMetrics).toBeNull();
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  const insets = { top: 47, right: 0, bottom: 34, left: 0 };
  await act(async () => {
    const [window] = screen.UNSAFE_root.findAll(({ props }) => props.onInsetsChange);
    window!.props.onInsetsChange({ nativeEvent: { insets, frame } });
  });
  expect(toStyles(screen.getByLabelText('メニュー'))).toContainEqual(
    expect.objectContaining({ paddingTop: insets.top }),
  );
  expect(toStyles(screen.getByRole('tab', { name: 'メッセージ' }))).toContainEqual(
    expect.objectContaining({ paddingBottom: insets.bottom }),
  );
});

/** Returns the styles of an element and of all elements around it. */
const toStyles = (part: ReactTestInstance | null): ViewStyle[] =>
  part ? [StyleSheet.flatten(part.props.style) ?? {}, ...toStyles(part.parent)] : [];
