import type { CouponRecord } from '@/api/appService';

/** A partner's offer as screens show it. */
export interface AllianceInfo {
  siteId?: string;
  id: string;
  companyId?: string;
  giftCode?: string;
  exchangeType?: string;
  title?: string;
  /** The addresses of pictures. */
  image: string[];
  sentence?: string;
  bannerImage: string[];
  bannerUrl: string;
  /** A key of `WEBLINK_ID_MAP`, if points are exchanged on the partner's own page. */
  externalOption?: string;
}

export const toAllianceInfo = (coupon: CouponRecord, siteId?: string): AllianceInfo => ({
  siteId,
  id: coupon.id,
  companyId: coupon.companyId,
  giftCode: coupon.code,
  exchangeType: coupon.exchangeType,
  title: coupon.name,
  image: [coupon.image ?? ''],
  sentence: coupon.description,
  bannerImage: [coupon.detailContent?.image ?? ''],
  bannerUrl: coupon.detailContent?.url ?? '',
  externalOption: coupon.externalOption,
});
