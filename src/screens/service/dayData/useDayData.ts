import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import { useAppDispatch } from '@/store/hooks';
import { dateTime, t } from '@/translations';
import { useLoad } from '@/view/screen/useLoad';
import { quietly, useSend } from '@/view/screen/useSend';

/**
 * The day that a screen shows, and the way to its data. What can't be had stays as it is. `when`
 * holds the first question back.
 */
export const useDayData = (when = true) => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId) ?? '';
  const [selectedDate, setSelectedDate] = useState(() => dateTime().startOf('day').valueOf());
  const [answeredDay, setAnsweredDay] = useState<number>();

  const fetchDay = async (targetDay: number) => {
    await dispatch(core.actions.data.fetchDatasAll.request({ siteId, params: { targetDay } }));
    setAnsweredDay(targetDay);
  };
  const { reload } = useLoad(() => fetchDay(selectedDate), { when });
  const { send } = useSend({ send: fetchDay, failed: quietly, overlay: 'atOnce' });

  /** Takes the day as the header writes it. */
  const onDateChange = useCallback(
    (text: string) => {
      const day = dateTime(text, t('M/D/YYYY')).startOf('day').valueOf();
      setSelectedDate(day);
      send(day);
    },
    [send],
  );

  const isAnswered = answeredDay === selectedDate;
  return { selectedDate, isAnswered, onDateChange, onRefresh: reload };
};

export type ShownDay = ReturnType<typeof useDayData>;
