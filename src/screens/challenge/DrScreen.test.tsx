import { act, screen } from '@testing-library/react-native';

import type { DrDemand } from '@/api/energyservice/dr';
import { store } from '@/store/app';
import { drDemandSlice, drUiSlice } from '@/store/energyservice/dr/slices';
import { mount } from '@/view/testing/mount';

import { DrScreen } from './DrScreen';

const START = Date.UTC(2030, 5, 10, 4) / 1000;
const month = { start: START - 10 * 86400, end: START + 20 * 86400 };

const answer = (...demands: DrDemand[]) =>
  act(() => {
    store.dispatch(
      drDemandSlice.actions.fetchDrDemandsSuccess({
        demands: Object.fromEntries(demands.map((demand) => [demand.drDemandId, demand])),
        month,
      }),
    );
  });

test('a month without challenges welcomes the member, one with a refused challenge stays empty', () => {
  store.dispatch(drUiSlice.actions.setSelectedDate(START));
  mount(<DrScreen />, { store });
  expect(screen.getByText(/へようこそ/)).toBeVisible();

  const refused = {
    drDemandId: 'refused',
    start: START,
    end: START + 3600,
    accepted: 2,
    status: 0,
  };
  answer(refused);
  expect(screen.queryByText(/へようこそ/)).toBeNull();
  expect(screen.queryByText(/13:00/)).toBeNull();

  answer(refused, { ...refused, drDemandId: 'open', accepted: 0, pointPerKwh: 10 });
  expect(screen.getByText('6月10日(月)13:00~14:00')).toBeVisible();
});
