import type { DayKey } from '@/store/domain/service/rule/ruleTimes';
import { t, type TextKey } from '@/translations';

import { StatusRow } from './StatusRow';

export const WEEKDAY: Record<DayKey, TextKey> = {
  mon: 'Mon',
  tue: 'Tue',
  wed: 'Wed',
  thu: 'Thu',
  fri: 'Fri',
  sat: 'Sat',
  sun: 'Sun',
};

const HEATSTROKE = 'nechu005';
const MIDNIGHT = '00:00';

interface Props {
  templateId?: string;
  dayOfTheWeek: readonly DayKey[];
  checkStart: string | null;
  checkEnd: string | null;
}

/** The days and the hours in which a service watches. */
export const AlertTimeStatus = ({ templateId, dayOfTheWeek, checkStart, checkEnd }: Props) => (
  <StatusRow
    title={t('Setting target day and start / end time')}
    values={
      templateId === HEATSTROKE
        ? [t('Always')]
        : [
            dayOfTheWeek.map((day) => t(WEEKDAY[day])).join(' '),
            `${formatClock(checkStart)} ~ ${formatClock(checkEnd)}`,
          ]
    }
  />
);

/** Adds a colon to times from "2400" on, which the form keeps without one. */
export const formatClock = (clock: string | null) =>
  clock?.replace(/^(\d\d)(\d\d)$/, '$1:$2') ?? MIDNIGHT;
