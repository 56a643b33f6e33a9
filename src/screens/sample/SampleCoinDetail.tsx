import { settings } from '@/config/settings';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { ThemeView } from '@/view/components/ThemeView';
import { WebFrame } from '@/view/components/WebFrame';

/** The page of a coin on the price site. */
export const SampleCoinDetail = ({ route }: ScreenProps<RouteParams['SampleCoin_Detail']>) => {
  const { itemId = '', name } = route.params?.item ?? {};
  const uri = settings.coinPriceSiteUrl + encodeURIComponent(itemId);
  return (
    <ThemeView>
      <WebFrame source={{ uri }} title={name} />
    </ThemeView>
  );
};
