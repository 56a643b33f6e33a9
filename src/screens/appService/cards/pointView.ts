import { domain } from '@/store/domain';
import {
  convertCommaFormatedString,
  formatedDateString,
} from '@/store/domain/service/point/points';
import { dateTime, t } from '@/translations';

import type { FigureCardProps } from './FigureCard';

type Balance = ReturnType<typeof domain.selectors.appService.pointInfo.point.point>;

/** The balance in the words of its card. Points that expire today count as gone. */
export const toPointView = ({
  balance_point_total: total = 0,
  balance_list: parts,
}: Balance): Omit<FigureCardProps, 'name'> => {
  const next = parts?.balance.find(
    ({ balance_point: points, expire_date: date }) =>
      points > 0 && dateTime(date, 'YYYYMMDD').isAfter(dateTime()),
  );
  const expiring = convertCommaFormatedString(next?.balance_point ?? 0) + t('Point unit');
  const date = next ? formatedDateString(next.expire_date) : t('Expected expiration date of 0p');
  return {
    value: convertCommaFormatedString(total),
    unit: t('Point unit'),
    note: `${t('currrent_expected_to_expire')}\u3000${expiring}\n(${date})`,
  };
};
