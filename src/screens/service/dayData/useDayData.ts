import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import { useAppDispatch } from '@/store/hooks';
import { dateTime, t } from '@/translations';

/** The day that a screen shows, and the way to its data. What can't be had stays as it is. */
export const useDayData = () => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId) ?? '';
  const [selectedDate, setSelectedDate] = useState(() => dateTime().startOf('day').valueOf());
  const [loading, setLoading] = useState(false);

  const fetchDatasAll = useCallback(
    async (targetDay: number) => {
      try {
        await dispatch(core.actions.data.fetchDatasAll.request({ siteId, params: { targetDay } }));
      } catch {
        // The chart shows what is known.
      }
    },
    [dispatch, siteId],
  );

  /** Takes the day as the header writes it. */
  const onDateChange = useCallback(
    async (text: string) => {
      const day = dateTime(text, t('M/D/YYYY')).startOf('day').valueOf();
      setSelectedDate(day);
      setLoading(true);
      await fetchDatasAll(day);
      setLoading(false);
    },
    [fetchDatasAll],
  );

  return { selectedDate, loading, fetchDatasAll, onDateChange };
};
