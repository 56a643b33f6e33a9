import { ScrollView } from 'react-native';
import { useSelector } from 'react-redux';

import { NavigationService } from '@/platform/navigation';
import { domain } from '@/store/domain';
import type { AllianceInfo } from '@/store/domain/appService/coupon/allianceInfo';
import { EXCHANGE_TYPE } from '@/store/domain/appService/coupon/couponSlice';
import { useAppDispatch } from '@/store/hooks';
import { awaited } from '@/store/runtime/requestActions';
import { t } from '@/translations';
import { ThemeView } from '@/view/components/uiComponents';
import { LoadView } from '@/view/screen/LoadView';
import { useLoad } from '@/view/screen/useLoad';
import { quietly, useSend } from '@/view/screen/useSend';

import { AllianceCard, AllianceCardRows } from './AllianceCard';
import { PointHeader } from './PointHeader';
import { getPartnerList } from './selectors';

const { fetchCoupons } = domain.actions.appService.coupon.coupon;
const { weblinkFlow } = domain.actions.appService.weblink.weblink;

/** The partners whose own points can be had, here or on their pages. */
export const PointExchangeAllianceList = () => {
  const dispatch = useAppDispatch();
  const list = useSelector(getPartnerList);
  const load = useLoad(() => dispatch(awaited(fetchCoupons())), {
    eachVisit: true,
    eachReturn: true,
  });
  return (
    <ThemeView>
      <PointHeader />
      <LoadView load={load} empty={!list.length && t('There are no partners at the moment.')}>
        <ScrollView>
          <PartnerCardList list={list} />
        </ScrollView>
      </LoadView>
    </ThemeView>
  );
};

const PartnerCardList = ({ list }: { list: AllianceInfo[] }) => {
  const dispatch = useAppDispatch();
  // Whatever keeps the page away has its dialog.
  const page = useSend({
    send: (weblinkId: string | undefined) => dispatch(awaited(weblinkFlow({ weblinkId }))),
    failed: quietly,
  });
  return (
    <AllianceCardRows>
      {list.map((info, index) => (
        <PartnerCard key={`${info.id} ${index}`} info={info} openPage={page.send} />
      ))}
    </AllianceCardRows>
  );
};

interface CardProps {
  info: AllianceInfo;
  openPage: (weblinkId?: string) => void;
}

const PartnerCard = ({ info, openPage }: CardProps) => {
  const open = () => {
    if (info.exchangeType === EXCHANGE_TYPE.EXCH_EXTERNAL) openPage(info.externalOption);
    else NavigationService.navigate('Coupon_PointExchangeAlliance', { giftId: info.id });
  };
  return <AllianceCard info={info} onDetail={open} />;
};
