import { screen } from '@testing-library/react-native';

import { createKitStore } from '@/view/testing/kitStore';
import { mount } from '@/view/testing/mount';

import { TYPE } from './giftTypes';
import { Reward, RewardAlarm } from './Reward';

test('who may only look is told of a gift card, and has none to open', () => {
  const item = { id: 'gift1', type: TYPE.PAYPAY, amount: 1000, cardNo: 'LMDX-0001' };
  const { store, change } = createKitStore({ site: { sharedSiteType: 'resident' } });
  const { rerender } = mount(<Reward item={item} />, { store });
  expect(screen.getByRole('button')).toHaveTextContent(/1,000円.*LMDX-0001.*チャージする/);

  change({ site: { sharedSiteType: 'member' } });
  expect(screen.getByText('おめでとうございます！')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
  rerender(<RewardAlarm item={item} />);
  expect(screen.getByRole('button')).toHaveTextContent(/1,000円相当/);
});
