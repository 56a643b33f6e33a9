import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text, type TextProps } from 'react-native';

import { SelectTab } from './SelectTab';

const Page = (props: TextProps & { title?: string }) => <Text {...props} />;

const pages = [
  <Page key="a" title="電気">
    電気の中身
  </Page>,
  <Page key="b">無題の中身</Page>,
  <Page key="c" title="水道">
    水道の中身
  </Page>,
];

test('renders only the chosen page, and labels a tab without a title with its index', () => {
  render(<SelectTab initialIndex={2}>{pages}</SelectTab>);
  expect(screen.getByText('水道の中身')).toBeOnTheScreen();
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('水道');
  fireEvent.press(screen.getByRole('tab', { name: '1' }));
  expect(screen.getByText('無題の中身')).toBeOnTheScreen();
  expect(screen.queryByText('水道の中身')).toBeNull();
});

test('scrolls the chosen tab to the middle once the size of the tab bar is known', () => {
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo' as never);
  render(
    <SelectTab scrollable initialIndex={2}>
      {pages}
    </SelectTab>,
  );
  const tab = screen.getByRole('tab', { name: '電気' });
  fireEvent(tab, 'contentSizeChange', 700, 44);
  expect(scrollTo).not.toHaveBeenCalled();
  fireEvent(tab, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 375, height: 44 } } });
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 76, y: 0 });
});

test('renders the tabs with `renderTabBar`', () => {
  render(
    <SelectTab
      renderTabBar={({ focused, index, onChangeTab }) => (
        <Text onPress={() => onChangeTab(index)}>{`${index}${focused ? '!' : ''}`}</Text>
      )}
    >
      {pages}
    </SelectTab>,
  );
  fireEvent.press(screen.getByText('2'));
  expect(screen.getByText('2!')).toBeOnTheScreen();
  expect(screen.getByText('水道の中身')).toBeOnTheScreen();
});
