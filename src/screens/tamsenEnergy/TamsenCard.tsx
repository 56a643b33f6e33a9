import isSame from 'fast-deep-equal';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { svgIcons } from '@/assets/icons';
import logo from '@/assets/images/externalService/tamsen_energy/externalService_tamsen_energy_light.svg';
import { NavigationService } from '@/platform/navigation';
import {
  cardButtonProps,
  CardFigure,
  CardName,
  CardNote,
  CardState,
  HomeCardFrame,
} from '@/screens/common/HomeCardFrame';
import { PaypayPointProgress } from '@/screens/common/PaypayPointProgress';
import { runContentAction } from '@/screens/common/runContentAction';
import { domain } from '@/store/domain';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import type { ContentAction } from '@/store/domain/contentAction';
import { isErrorCard } from '@/store/domain/externalService/energy/cardStatus';
import { parseBillForJP } from '@/store/domain/externalService/energy/texts';
import { useAppDispatch } from '@/store/hooks';
import { dateTime, t } from '@/translations';
import { useSiteAuthorization } from '@/view/components/hocComponents';
import { ActiveButton, BackDrop, Caption2, Paragraph, Image } from '@/view/components/uiComponents';
import { palette } from '@/view/palette';
import { imageSize, margin, padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

export const KIND = {
  ADVERTISEMENT: 'advertisement',
  AUTH: 'auth',
  FORECAST: 'forecast',
  POINT: 'point',
} as const;

export interface TamsenItem {
  id: string;
  type: string;
  kind?: string;
  cardStatus?: number;
  contents?: ContentAction & { card?: { buttons?: ({ label?: string } | null)[] | null } };
}

interface Props {
  item: TamsenItem;
}

const selectors = domain.selectors.externalService.tamsen_energy;

/** The power-retail service: an invitation, this month's bill, or the points for saving power. */
export const TamsenCard = ({ item }: Props) => {
  if (item.kind === KIND.AUTH) return <Auth />;
  if (item.kind === KIND.FORECAST) return <Forecast item={item} />;
  return item.kind === KIND.POINT ? <Point item={item} /> : null;
};

const Auth = () => {
  const { colors } = useTheme();
  const { siteAuthorization } = useSiteAuthorization();
  const link = () =>
    NavigationService.navigate('ServiceStack_ExternalSignIn', {
      serviceId: DOMAIN_CONSTANT.EXTERNAL_SERVICE.TYPE.TAMSEN_ENERGY,
      title: t('Electric service usage settings'),
    });
  const ground = { backgroundColor: colors.caption };
  return (
    <HomeCardFrame color={colors.caption} style={[styles.invitation, ground]}>
      <View style={styles.logo}>
        <Image source={logo} contentFit="contain" style={styles.picture} />
      </View>
      <BackDrop />
      <View style={styles.cover}>
        <View>
          <Caption2 bold center color={colors.onPrimary}>
            {t('Those who have an Halvo electricity contract')}
          </Caption2>
          <Caption2 bold center color={colors.onPrimary}>
            {t('Click here for Ravuv service settings')}
          </Caption2>
        </View>
        <ActiveButton
          {...cardButtonProps}
          label={t('Setting')}
          disabled={!siteAuthorization.update}
          onPress={link}
        />
      </View>
    </HomeCardFrame>
  );
};

const Forecast = ({ item }: Props) => {
  const { colors } = useTheme();
  const { thisMonthForecast, start = 0, end = 0 } = useSelector(selectors.getForecast, isSame);
  const bill = thisMonthForecast?.bill;
  return (
    <HomeCardFrame color={colors.primary}>
      <CardName>{t("This month's electricity bill")}</CardName>
      {bill && !isErrorCard(item.cardStatus) ? (
        <View>
          <CardFigure
            value={parseBillForJP(bill) ?? ''}
            unit={t('Monetary unit')}
            color={colors.primary}
          />
          <CardNote>
            {t('Start M/D ~ End M/D expected', {
              startDate: dateTime.unix(start),
              endDate: dateTime.unix(end),
            })}
          </CardNote>
        </View>
      ) : (
        <Aggregating />
      )}
      <Buttons item={item} />
    </HomeCardFrame>
  );
};

const Point = ({ item }: Props) => {
  const { colors } = useTheme();
  const { point } = useSelector(selectors.getPoint, isSame);
  return (
    <HomeCardFrame color={colors.primary}>
      <CardName>{t('Power saving')}</CardName>
      {isErrorCard(item.cardStatus) ? (
        <Aggregating />
      ) : (
        <PaypayPointProgress point={point} color={palette.paypay} />
      )}
      <Buttons item={item} />
    </HomeCardFrame>
  );
};

const Aggregating = () => {
  const { colors } = useTheme();
  return <CardState color={colors.caption}>{t('Aggregating')}</CardState>;
};

/** The buttons that open the service's own pages. */
const Buttons = ({ item }: Props) => {
  const dispatch = useAppDispatch();
  const buttons = item.contents?.card?.buttons ?? [];
  const labels = buttons.flatMap((button) => button?.label || []);
  return labels.map((label, index) => (
    <ActiveButton
      key={index}
      {...cardButtonProps}
      label={label}
      rightIconProps={{ svgXmlData: svgIcons.deeplink, height: Paragraph.FONT_SIZE }}
      onPress={() => runContentAction(item, dispatch)}
    />
  ));
};

const LOGO = imageSize.externalService.tamsen_energy.authCardLogo;

const styles = StyleSheet.create({
  invitation: { paddingHorizontal: 0, paddingVertical: 0 },
  picture: { width: LOGO, height: LOGO },
  // The logo is behind the text.
  logo: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0.25,
  },
  cover: {
    flexGrow: 1,
    alignItems: 'stretch',
    justifyContent: 'space-between',
    paddingHorizontal: padding.horizontal.md,
    paddingVertical: padding.vertical.md,
    gap: margin.vertical.sm,
  },
});
