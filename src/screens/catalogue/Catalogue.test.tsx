import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { store } from '@/store/app';

import { Catalogue } from './Catalogue';

const navigation = { isFocused: () => true, addListener: () => () => {} };

test('every chapter opens in both themes, and no piece complains', () => {
  const complaints = ['error', 'warn'] as const;
  const spies = complaints.map((level) => jest.spyOn(console, level));
  render(
    <Provider store={store}>
      <NavigationContext.Provider value={navigation as never}>
        <NavigationRouteContext.Provider value={{ key: 'here', name: 'Catalogue' }}>
          <Catalogue />
        </NavigationRouteContext.Provider>
      </NavigationContext.Provider>
    </Provider>,
  );
  const chapters = [
    '文字',
    'ボタン',
    '入力',
    '選択',
    '一覧',
    'カード',
    '一日',
    'グラフ',
    'ダイアログ',
    '節電',
  ];
  const openAll = () => {
    for (const name of chapters) fireEvent.press(screen.getByRole('tab', { name }));
  };
  openAll();
  fireEvent.press(screen.getByRole('switch', { name: '暗い画面' }));
  openAll();
  for (const spy of spies) expect(spy).not.toHaveBeenCalled();
});
