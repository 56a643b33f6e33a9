import { screen } from '@testing-library/react-native';

import { createKitStore } from '@/view/testing/kitStore';
import { mount } from '@/view/testing/mount';

import { TYPE } from './giftTypes';
import { Reward, RewardAlarm } from './Reward';

test('announces a gift card to a member with read-only access, without a button that opens it', () => {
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
