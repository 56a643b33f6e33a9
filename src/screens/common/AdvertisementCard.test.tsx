import { screen } from '@testing-library/react-native';

import { mount } from '@/view/testing/mount';

import { AdvertisementCard } from './AdvertisementCard';

test.each([
  [1, [null, {}, { label: '詳しく見る' }]],
  [0, null],
])('shows the offer without its invalid buttons: %i of %j', (count, buttons) => {
  const card = { title: '省エネのこつ', image: 'https://example.com/tip.png', buttons };
  mount(<AdvertisementCard item={{ id: '1', type: 'advertisement', contents: { card } }} />);
  screen.getByText('省エネのこつ');
  expect(screen.queryAllByRole('button')).toHaveLength(count);
});
