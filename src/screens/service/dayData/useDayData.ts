import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import { useAppDispatch } from '@/store/hooks';
import { dateTime, t } from '@/translations';
import { useLoad } from '@/view/screen/useLoad';
import type { OverlayManner } from '@/view/screen/WorkOverlay';

/** The day that a screen shows, and the way to its data. What can't be had stays as it is. */
export const useDayData = () => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId) ?? '';
  const [selectedDate, setSelectedDate] = useState(() => dateTime().startOf('day').valueOf());
  const [answeredDay, setAnsweredDay] = useState<number>();
  const [overlay, setOverlay] = useState<OverlayManner>('none');

  const fetchDay = async (targetDay: number) => {
    const request = core.actions.data.fetchDatasAll.request({ siteId, params: { targetDay } });
    // A question that another day has replaced ends with the answer for that one.
    const query = await dispatch(request);
    setAnsweredDay(Number(query?.ts) * 1000);
  };
  const { hasFailed, reload } = useLoad(() => fetchDay(selectedDate), { overlay });

  /** Takes the day as the header writes it. */
  const onDateChange = useCallback(
    (text: string) => {
      setSelectedDate(dateTime(text, t('M/D/YYYY')).startOf('day').valueOf());
      setOverlay('atOnce');
      reload();
    },
    [reload],
  );
  /** Who sees the day's values can wait for newer ones without a sign. */
  const onRefresh = useCallback(() => {
    setOverlay(hasFailed ? 'late' : 'none');
    reload();
  }, [hasFailed, reload]);

  const isAnswered = answeredDay === selectedDate;
  return { selectedDate, isAnswered, hasFailed, onDateChange, onRefresh };
};

export type ShownDay = ReturnType<typeof useDayData>;
