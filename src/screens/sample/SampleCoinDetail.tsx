import { settings } from '@/config/settings';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { ThemeView } from '@/view/components/uiComponents';
import { WebPage } from '@/view/components/WebPage';

/** The page of a coin on the price site. */
export const SampleCoinDetail = ({ route }: ScreenProps<RouteParams['SampleCoin_Detail']>) => {
  const { itemId = '', name } = route.params?.item ?? {};
  const uri = settings.coinPriceSiteUrl + encodeURIComponent(itemId);
  return (
    <ThemeView>
      <WebPage source={{ uri }} title={name} />
    </ThemeView>
  );
};
