import { act, screen } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { ReactTestInstance } from 'react-test-renderer';

import { withPhone } from './app';

const phone = withPhone();

test('an app that a message has started out of sight keeps clear of the bars when it opens', async () => {
  await phone.signIn('hanako');
  await phone.start();
  // There was no window that could have told of them.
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

/** How a part is drawn, and whatever lies around it. */
const toStyles = (part: ReactTestInstance | null): ViewStyle[] =>
  part ? [StyleSheet.flatten(part.props.style) ?? {}, ...toStyles(part.parent)] : [];
