import type { toMean, UsageSummary } from '@/store/domain/externalService/energy/summary';
import { parseBillForJP } from '@/store/domain/externalService/energy/texts';
import { t } from '@/translations';

interface Options {
  monthData: UsageSummary;
  mean: ReturnType<typeof toMean>;
  /** Whether the home has used enough electricity for a forecast. */
  visible: boolean;
}

/** Returns the amount as it is shown, so that amounts that look the same are equal. */
const toShown = (charge: number | null) =>
  Number((parseBillForJP(charge ?? 0) ?? '0').replaceAll(',', ''));

/** Returns a text that says whether the home will pay more or less than similar households. */
export const toComparisonTitle = ({ monthData, mean, visible }: Options) => {
  if (!visible) return { comparisonLabel: t('Currently being counted') };
  const difference = toShown(monthData.forecast.charge) - toShown(mean.charge);
  if (difference === 0)
    return {
      comparisonLabel: t('With people with the same attributes'),
      comparisonPrice: t('About the same'),
      stateLabel: t('is'),
    };
  return {
    comparisonLabel: t('Than those with the same attribute'),
    comparisonPrice: parseBillForJP(Math.abs(difference), { showUnit: true }) ?? '',
    stateLabel: t(difference > 0 ? 'It is higher' : 'It is lower'),
  };
};
