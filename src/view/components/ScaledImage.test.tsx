import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';

import { mount } from '../testing/mount';
import { ScaledImage } from './ScaledImage';

const draw = (uri: string) => (
  <ScaledImage testID="picture" source={{ uri }} fallback={<Text>春の節電</Text>} />
);
const picture = () => screen.getByTestId('picture');
const getRatio = () => StyleSheet.flatten(picture().props.style).aspectRatio;

test('a picture seen before stands in its proportions at once, however its address is signed', () => {
  const address = 'https://files.test/spring.png?X-Amz-Date=';
  mount(draw(`${address}1`));
  fireEvent(picture(), 'load', { nativeEvent: { source: { width: 300, height: 400 } } });
  expect(getRatio()).toBe(0.75);
  screen.unmount();
  mount(draw(`${address}2`));
  expect(getRatio()).toBe(0.75);
});

test('what stands for a broken picture goes when there is another address', () => {
  const { rerender } = mount(draw('https://files.test/old.png'));
  fireEvent(picture(), 'error', { nativeEvent: { error: '404' } });
  expect(screen.getByText('春の節電')).toBeOnTheScreen();
  rerender(draw('https://files.test/new.png'));
  expect(screen.queryByText('春の節電')).toBeNull();
  expect(picture()).toBeOnTheScreen();
});
