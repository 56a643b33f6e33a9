import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { core } from '@/store/core';
import type { AppState } from '@/store/createAppStore';
import { domain } from '@/store/domain';
import {
  toMean,
  toUsageOfkWh,
  visibleBillUsage,
} from '@/store/domain/externalService/energy/summary';
import { hasComparisonParams } from '@/store/domain/externalService/enertalk/monthAnalysis';
import { Paragraph, Title } from '@/view/components/uiComponents';
import { padding } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { ComparisonGraph } from './ComparisonGraph';
import { toComparisonTitle } from './toComparisonTitle';

const selectors = domain.selectors.externalService.enertalk;

/** Compares this month with that of similar households. */
export const ComparisonChart = () => {
  const site = useSelector(core.selectors.site.getSelectedSite);
  const categories = useSelector(selectors.getCategories);
  const data = useSelector((state: AppState) => selectors.getComparisonData(state, {}));
  const monthData = useSelector(selectors.getMainMonthSummaryData);
  if (!data.mean) return null;
  const mean = toMean({ usageOfkWh: data.mean });
  const visible = visibleBillUsage(monthData);
  const value = toUsageOfkWh(monthData.forecast.usage);
  const points = [{ siteId: site.id ?? '', value }];
  return (
    <View style={styles.box}>
      <ComparisonTitle {...toComparisonTitle({ monthData, mean, visible })} />
      {hasComparisonParams(site, categories) ? (
        <ComparisonGraph items={{ ...data, mean, points }} visible={visible} />
      ) : null}
    </View>
  );
};

type TitleProps = ReturnType<typeof toComparisonTitle>;

const ComparisonTitle = ({ comparisonLabel, comparisonPrice = '', stateLabel }: TitleProps) => {
  const { colors } = useTheme();
  return (
    <View>
      <Paragraph center color={colors.primary}>
        {comparisonLabel}
      </Paragraph>
      <Paragraph center color={colors.primary}>
        <Title bold color={colors.primary}>
          {comparisonPrice}
        </Title>
        {stateLabel}
      </Paragraph>
    </View>
  );
};

const styles = StyleSheet.create({ box: { alignItems: 'center', padding: padding.horizontal.lg } });
