import { fireEvent, screen } from '@testing-library/react-native';

import { store } from '@/store/app';
import { mount } from '@/view/testing/mount';

import { Catalogue } from './Catalogue';

test('renders every chapter in both themes without errors or warnings', () => {
  const complaints = ['error', 'warn'] as const;
  const spies = complaints.map((level) => jest.spyOn(console, level));
  mount(<Catalogue />, { store });
  const chapters = [
    '文字',
    'ボタン',
    '入力',
    'タイマー',
    '選択',
    '一覧',
    'カード',
    '一日',
    'グラフ',
    'ダイアログ',
    '機器',
    '節電',
    '募集',
    '追加',
  ];
  const openAll = () => {
    for (const name of chapters) fireEvent.press(screen.getByRole('tab', { name }));
  };
  openAll();
  fireEvent.press(screen.getByRole('switch', { name: '暗い画面' }));
  openAll();
  for (const spy of spies) expect(spy).not.toHaveBeenCalled();
});
