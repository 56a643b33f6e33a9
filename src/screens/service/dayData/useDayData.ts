import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import { useAppDispatch } from '@/store/hooks';
import { dateTime, t } from '@/translations';
import { useLoad } from '@/view/screen/useLoad';
import { quietly, useSend } from '@/view/screen/useSend';

/** The day that a screen shows, and the way to its data. What can't be had stays as it is. */
export const useDayData = () => {
  const dispatch = useAppDispatch();
  const siteId = useSelector(core.selectors.site.getSelectedSiteId) ?? '';
  const [selectedDate, setSelectedDate] = useState(() => dateTime().startOf('day').valueOf());
  const [answeredDay, setAnsweredDay] = useState<number>();

  const fetchDay = async (targetDay: number) => {
    const request = core.actions.data.fetchDatasAll.request({ siteId, params: { targetDay } });
    // A question that another day has replaced ends with the answer for that one.
    const query = await dispatch(request);
    setAnsweredDay(Number(query?.ts) * 1000);
  };
  const { reload } = useLoad(() => fetchDay(selectedDate));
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
