import { domain } from '@/store/domain';
import {
  convertCommaFormatedString,
  formatedDateString,
} from '@/store/domain/service/point/points';
import { dateTime, t } from '@/translations';

import type { FigureCardProps } from './FigureCard';

type Balance = ReturnType<typeof domain.selectors.appService.pointInfo.point.point>;

/** Returns the texts of the point card. Points that expire today aren't shown as expiring. */
export const toPointView = ({
  balance_point_total: total = 0,
  balance_list: parts,
}: Balance): Omit<FigureCardProps, 'name'> => {
  const next = parts?.balance.find(
    ({ balance_point: points, expire_date: date }) =>
      points > 0 && dateTime(date, 'YYYYMMDD').isAfter(dateTime()),
  );
  return toPointWords({
    balance_point_total: convertCommaFormatedString(total),
    balance_point: convertCommaFormatedString(next?.balance_point ?? 0),
    expireDate: next ? formatedDateString(next.expire_date) : t('Expected expiration date of 0p'),
  });
};

export const toPointWords = (
  texts: Record<'balance_point_total' | 'balance_point' | 'expireDate', string>,
) => {
  const expiring = texts.balance_point + t('Point unit');
  return {
    value: texts.balance_point_total,
    unit: t('Point unit'),
    note: `${t('currrent_expected_to_expire')}\u3000${expiring}\n(${texts.expireDate})`,
  };
};
