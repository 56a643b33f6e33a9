import type { DrDemand } from '@/api/energyservice/dr';
import type { LocalPushParams } from '@/platform/push/types';
import { dateTime, t } from '@/translations';

import { ENERGYSERVICE_CONSTANT } from '../constant';

const { POSI } = ENERGYSERVICE_CONSTANT.DR.DEMAND.DR_TYPE;
const HOUR = 3600;

/** The reminder of a challenge: the one in the demand, or by default an hour before the start. */
export const toLocalPushParams = (demand: DrDemand): LocalPushParams => {
  const { drType, drDemandId, start, end } = demand;
  const { localNotiTitle, localNotiBody, localNotiTs, localNotiPayload } = demand;
  // The translations can only format dates of this type.
  const [startDate, endDate] = [dateTime.unix(start), dateTime.unix(end)];
  const isShift = drType === POSI;
  const title = isShift
    ? "dr_It's about time for a power shift challenge!"
    : "dr_It's about time for a power saving challenge!";
  const body = isShift
    ? "dr_The power shift challenge starts today at time. Let's shfit electricity and get points!"
    : "dr_The power saving challenge starts today at time. Let's save electricity and get points!";
  return {
    title: localNotiTitle || t(title, { startDate, endDate }),
    message: localNotiBody || t(body, { date: startDate }),
    date: dateTime.unix(localNotiTs || start - HOUR).toDate(),
    userInfo:
      localNotiPayload && typeof localNotiPayload === 'object'
        ? { ...localNotiPayload }
        : {
            actionDisplayId: 'DR',
            popupId: 'dr',
            popupData: JSON.stringify({ drDemandId, start }),
          },
  };
};
