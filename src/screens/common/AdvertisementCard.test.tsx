import { screen } from '@testing-library/react-native';

import { mount } from '@/view/testing/mount';

import { AdvertisementCard } from './AdvertisementCard';

test('a button that makes no sense doesn’t take the offer with it', () => {
  const buttons = [null, {}, { label: '詳しく見る' }];
  const card = { title: '省エネのこつ', image: 'https://example.com/tip.png', buttons };
  mount(<AdvertisementCard item={{ id: '1', type: 'advertisement', contents: { card } }} />);
  screen.getByText('省エネのこつ');
  expect(screen.getAllByRole('button')).toHaveLength(1);
});
