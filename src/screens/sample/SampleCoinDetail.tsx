import { useState } from 'react';

import { settings } from '@/config/settings';
import type { RouteParams, ScreenProps } from '@/platform/navigation/routes';
import { ThemeView } from '@/view/components/uiComponents';
import { WebFrame } from '@/view/components/WebFrame';
import { usePresence } from '@/view/screen/usePresence';

/** The page of a coin on the price site. */
export const SampleCoinDetail = ({ route }: ScreenProps<RouteParams['SampleCoin_Detail']>) => {
  const { itemId = '', name } = route.params?.item ?? {};
  const uri = settings.coinPriceSiteUrl + encodeURIComponent(itemId);
  // Drawn ahead of its time, the page would load all the same.
  const { isPresent } = usePresence();
  const [isOpen, setIsOpen] = useState(false);
  if (isPresent && !isOpen) setIsOpen(true);
  return <ThemeView>{isOpen ? <WebFrame source={{ uri }} title={name} /> : null}</ThemeView>;
};
