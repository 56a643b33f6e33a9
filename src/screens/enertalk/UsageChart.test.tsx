import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { mount } from '@/view/testing/mount';

import { UsageChart } from './UsageChart';

/** The nearest box around an element whose style says something of this kind. */
const findStyle = (element: ReactTestInstance, name: keyof ViewStyle): ViewStyle => {
  const style = StyleSheet.flatten(element.props.style as ViewStyle) ?? {};
  return style[name] === undefined ? findStyle(element.parent!, name) : style;
};

test('what the only bar tells has room', () => {
  mount(<UsageChart data={[{ ts: 0, d: { usage: 8.4e6, charge: 227 } }]} />);
  for (const label of ['227円', '8.4kWh']) {
    const text = screen.getByText(label);
    const left = Number(findStyle(text, 'left').left);
    const right = left + Number(findStyle(text, 'width').width);
    expect(left).toBeGreaterThanOrEqual(0);
    expect(right).toBeLessThanOrEqual(Number(findStyle(text, 'overflow').width));
    fireEvent.press(text);
  }
});
