import { screen } from '@testing-library/react-native';

import { core } from '@/store/core';
import { createAppStore } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { mount } from '@/view/testing/mount';

import { ExchangeBillList } from './ExchangeBillList';
import { PointHeader } from './PointHeader';

const { fetchPointSuccess } = domain.actions.appService.pointInfo.point;

const EXCHANGEABLE = '交換できる電子クーポンがあります';

test.each([
  ['homea', 0, '0 pt', '1000 pt', 0],
  ['homea', 999, '999 pt', '1 pt', 0],
  ['homea', 1000, '1,000 pt', EXCHANGEABLE, 1],
  ['homea', 2500, '2,500 pt', EXCHANGEABLE, 2],
  // Points of another home are neither shown nor spent here.
  ['homeb', 2500, 'ー ー ー pt', 'ー ー ー pt', 0],
])('uses points of the selected home: %s %s', async (parentId, points, balance, rest, count) => {
  const { store, persistence } = createAppStore();
  await persistence.restored;
  store.dispatch(core.actions.site.saveSelectedSiteId('homea'));
  store.dispatch(fetchPointSuccess({ parentId, item: { balance_point_total: points } }));
  mount(
    <>
      <PointHeader />
      <ExchangeBillList selectedBill={0} selectBill={() => {}} />
    </>,
    { store },
  );
  expect(await screen.findAllByText(balance)).not.toHaveLength(0);
  expect(screen.getAllByText(rest)).not.toHaveLength(0);
  const bills = screen.getAllByRole('radio');
  expect(bills).toHaveLength(5);
  expect(bills.filter(({ props }) => !props.accessibilityState.disabled)).toHaveLength(count);
});
