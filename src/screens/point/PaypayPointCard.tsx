import { NavigationService } from '@/platform/navigation';
import { DetailButton } from '@/screens/common/DetailButton';
import { CardName, HomeCardFrame } from '@/screens/common/HomeCardFrame';
import { PaypayPointProgress } from '@/screens/common/PaypayPointProgress';
import type { PointRecord } from '@/store/domain/service/point/module';
import { useSiteAuthorization } from '@/view/components/hocComponents';
import { useTheme } from '@/view/theme';

/** The progress to the next gift card. The details need the right to update the home. */
export const PaypayPointCard = ({ item }: { item: { point: PointRecord } }) => {
  const { colors } = useTheme();
  const { siteAuthorization } = useSiteAuthorization();
  const { name, point } = item.point;
  return (
    <HomeCardFrame color={colors.primary}>
      <CardName>{name}</CardName>
      <PaypayPointProgress point={point} color={colors.primary} />
      <DetailButton
        name={name}
        disabled={!siteAuthorization.update}
        onPress={() => NavigationService.navigate('Point_Detail')}
      />
    </HomeCardFrame>
  );
};
