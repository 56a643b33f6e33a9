import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';

import { useToday } from '@/screens/common/useToday';
import { core } from '@/store/core';
import { useAppDispatch } from '@/store/hooks';
import { dateTime, t } from '@/translations';
import { useLoad } from '@/view/screen/useLoad';
import { useWhileActive } from '@/view/screen/useWhileActive';
import type { OverlayManner } from '@/view/screen/LoadingOverlay';

import { useLoadMissingDevices } from './useLoadMissingDevices';

/**
 * The day that a screen shows of some devices, and the way to its data. Data that can't be loaded stay
 * as they are.
 */
export const useDayData = (deviceIds: readonly string[] = []) => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId) ?? '';
  const loadUnknownDevices = useLoadMissingDevices(deviceIds);
  useToday();
  const today = dateTime().startOf('day').valueOf();
  /** Without one it is the day that it is now, also when that begins under the member's eyes. */
  const [chosen, setChosen] = useState<number>();
  const selectedDate = chosen ?? today;
  const [answeredDay, setAnsweredDay] = useState<number>();
  const [overlay, setOverlay] = useState<OverlayManner>('none');

  const fetchDay = async (targetDay: number) => {
    const request = core.actions.data.fetchDatasAll.request({ siteId, params: { targetDay } });
    // A question that another day has replaced ends with the answer for that one.
    const query = await dispatch(request);
    setAnsweredDay(Number(query?.ts) * 1000);
  };
  const { hasFailed, reload } = useLoad(() => fetchDay(selectedDate), {
    dataKey: selectedDate,
    overlay,
  });

  /** Takes the day as the header writes it. */
  const onDateChange = useCallback(
    (text: string) => {
      const day = dateTime(text, t('M/D/YYYY')).startOf('day').valueOf();
      setChosen(day === today ? undefined : day);
      setOverlay('atOnce');
      reload();
    },
    [reload, today],
  );
  /** Who sees the day's values can wait for newer ones without a sign. */
  const onRefresh = useCallback(() => {
    setOverlay(hasFailed ? 'late' : 'none');
    reload();
    loadUnknownDevices();
  }, [hasFailed, reload, loadUnknownDevices]);
  // A line that ends where the phone was put away looks as if nothing had happened since.
  useWhileActive((isReturn) => isReturn && onRefresh());

  const isAnswered = answeredDay === selectedDate;
  return { selectedDate, isAnswered, hasFailed, onDateChange, onRefresh };
};

export type ShownDay = ReturnType<typeof useDayData>;
