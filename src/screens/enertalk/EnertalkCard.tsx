import isSame from 'fast-deep-equal';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { NavigationService } from '@/platform/navigation';
import { DetailButton } from '@/screens/common/DetailButton';
import {
  CardFigure,
  CardName,
  CardNote,
  CardState,
  HomeCardFrame,
} from '@/screens/common/HomeCardFrame';
import { useToday } from '@/screens/common/useToday';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import { isErrorCard } from '@/store/domain/externalService/energy/cardStatus';
import { toTargetId, toYen, visibleBillUsage } from '@/store/domain/externalService/energy/summary';
import { parseBillForJP } from '@/store/domain/externalService/energy/texts';
import { dateTime, t } from '@/translations';
import { useTheme } from '@/view/theme';

import { toCardColor } from './goals';

export interface EnertalkItem {
  id: string;
  type: string;
  name?: string;
  siteId?: string;
  /** The appliance that the card is about. Without it, the card is about the whole home. */
  tagId?: string;
  cardStatus?: number;
}

const selectors = domain.selectors.externalService.enertalk;

/** Returns a text such as "6/1~6/30", with the word for "forecast". */
export const toForecastTermLabel = (): string => {
  const toDate = (moment: ReturnType<typeof dateTime>) => moment.format('M/D');
  const [first, last] = [dateTime().startOf('month'), dateTime().endOf('month')];
  return `${toDate(first)}~${toDate(last)} ${t('Forecast Use')}`;
};

/** Returns what the card shows. The card re-renders only when that changes. */
const toView = (state: AppState, item: EnertalkItem) => {
  const monthSummary = selectors.getMonthSummaryData(state, item);
  // The usage of the whole home decides whether appliances have a forecast too.
  const visible = visibleBillUsage(selectors.getMainMonthSummaryData(state));
  return {
    charge:
      visible && !isErrorCard(item.cardStatus)
        ? parseBillForJP(toYen(monthSummary.forecast))
        : null,
    goal: toCardColor({
      targetId: toTargetId(item),
      goalSetting: selectors.getGoalSetting(state),
      monthSummary,
      visible,
      colors: { good: 'primary', bad: 'secondary' } as const,
    }),
  };
};

/** The forecast of this month's electricity bill. */
export const EnertalkCard = ({ item }: { item: EnertalkItem }) => {
  const { colors } = useTheme();
  // Re-renders when a new month begins, because the old forecast isn't valid for that.
  useToday();
  const { charge, goal } = useSelector((state: AppState) => toView(state, item), isSame);
  return (
    <HomeCardFrame color={goal ? colors[goal] : undefined}>
      <CardName>{item.name}</CardName>
      <View style={styles.middle}>
        {charge === null ? (
          <CardState color={colors.caption}>{t('Aggregating')}</CardState>
        ) : (
          <>
            <CardFigure
              value={charge}
              unit={t('Monetary unit')}
              color={colors[goal ?? 'primary']}
            />
            <CardNote>{toForecastTermLabel()}</CardNote>
          </>
        )}
      </View>
      <DetailButton
        name={item.name}
        onPress={() => NavigationService.navigate('Enertalk_Detail', { type: item.type, item })}
      />
    </HomeCardFrame>
  );
};

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
