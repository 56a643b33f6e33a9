import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { useAppDispatch } from '@/store/hooks';
import { toAnswer, useAskedAnew, type Answer } from '@/view/screen/useAskedAnew';

/**
 * How it goes when the member asks for challenges beside those that stand there. What the tab asks by
 * itself stays silent, and any answer will do.
 */
export const useMonthLoad = () => {
  const dispatch = useAppDispatch();
  const refresh = useSelector(({ domain }: AppState) => domain.uiFlow.dr_dr_pressUpdateButton);
  const { dataMap, fetchDrDemandsForChangeMonth: step } = useSelector(
    ({ energyservice }: AppState) => energyservice.dr.demand,
  );
  const [last, setLast] = useState<{ seen: object[]; answer: Answer }>({
    seen: [dataMap, refresh, step],
    answer: 'answered',
  });
  const [hasAnswered, ...presses] = [dataMap, refresh, step].map((now, i) => now !== last.seen[i]);
  if (hasAnswered || presses.includes(true)) {
    const pressed = presses[0] ? refresh : step;
    const answer = hasAnswered ? 'answered' : toAnswer(pressed.loading, pressed.failure);
    setLast({ seen: [dataMap, refresh, step], answer });
  }
  return useAskedAnew({
    answer: last.answer,
    reload: () => void dispatch(domain.actions.uiFlow.dr_dr_pressUpdateButton()),
  });
};
