import { useEffect, useState } from 'react';

import { H3, Paragraph, tabular } from '@/view/components/uiComponents';

const PERIOD = 100;

const pad = (value: number) => String(value).padStart(2, '0');

const toDateText = (now: Date) =>
  [now.getFullYear(), now.getMonth() + 1, now.getDate()].map(pad).join('/');

/** Returns the time with one digit after the seconds. */
const toTimeText = (now: Date) => {
  const time = [now.getHours(), now.getMinutes(), now.getSeconds()].map(pad).join(':');
  return `${time}.${pad(now.getMilliseconds())}`.slice(0, 10);
};

/** A running clock, by which a shop can tell a coupon from a picture of one. */
export const LiveClock = () => {
  const [now, setNow] = useState<Date>();
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), PERIOD);
    return () => clearInterval(timer);
  }, []);
  return (
    <>
      <Paragraph center style={tabular}>
        {now && toDateText(now)}
      </Paragraph>
      <H3 bold center style={tabular}>
        {now && toTimeText(now)}
      </H3>
    </>
  );
};
