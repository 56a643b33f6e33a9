import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';

import { mount } from '../testing/mount';
import { ScaledImage } from './ScaledImage';

const draw = (uri: string) => (
  <ScaledImage testID="picture" source={{ uri }} fallback={<Text>春の節電</Text>} />
);
const picture = () => screen.getByTestId('picture');
const getRatio = () => StyleSheet.flatten(picture().props.style).aspectRatio;

test('renders a known picture in its proportions at once, even if its address has a new signature', () => {
  const address = 'https://files.test/spring.png?X-Amz-Date=';
  mount(draw(`${address}1`));
  fireEvent(picture(), 'load', { nativeEvent: { source: { width: 300, height: 400 } } });
  expect(getRatio()).toBe(0.75);
  screen.unmount();
  mount(draw(`${address}2`));
  expect(getRatio()).toBe(0.75);
});

test('removes the fallback of a broken picture when the address changes', () => {
  const { rerender } = mount(draw('https://files.test/old.png'));
  fireEvent(picture(), 'error', { nativeEvent: { error: '404' } });
  expect(screen.getByText('春の節電')).toBeOnTheScreen();
  rerender(draw('https://files.test/new.png'));
  expect(screen.queryByText('春の節電')).toBeNull();
  expect(picture()).toBeOnTheScreen();
});
