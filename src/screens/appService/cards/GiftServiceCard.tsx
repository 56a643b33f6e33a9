import { svgIcons } from '@/assets/icons';
import { NavigationService } from '@/platform/navigation';
import { PictureCard } from '@/screens/common/PictureCard';
import type { AppServiceItem } from '@/store/domain/appService/card/cardSlice';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import { t } from '@/translations';
import { SvgUri } from '@/view/components/uiComponents';
import { iconSize } from '@/view/sizes';
import { useTheme } from '@/view/theme';

const { ALLIANCE_LIST, POINT_EXCHANGE } = DOMAIN_CONSTANT.APP_SERVICE.TYPE.COUPON.KIND;

const kinds = {
  [ALLIANCE_LIST]: {
    name: 'alliance_list',
    icon: 'point_alliance',
    route: 'Coupon_AllianceListDetail',
  },
  [POINT_EXCHANGE]: {
    name: 'point_exchange',
    icon: 'point_exchange',
    route: 'Coupon_PointExchangeDetail',
  },
} as const;

/** Opens the list of partners or the exchange of points, depending on `item.kind`. */
export const GiftServiceCard = ({ item }: { item: AppServiceItem }) => {
  const { colors } = useTheme();
  const kind = kinds[item.kind as keyof typeof kinds];
  if (!kind) return null;
  return (
    <PictureCard
      name={t(kind.name)}
      picture={
        <SvgUri svgXmlData={svgIcons[kind.icon]} height={iconSize.serviceCard} fill={colors.text} />
      }
      onPress={() => NavigationService.navigate(kind.route, { type: item.type, item })}
    />
  );
};
