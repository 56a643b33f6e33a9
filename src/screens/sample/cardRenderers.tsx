import { svgIcons } from '@/assets/icons';
import { NavigationService } from '@/platform/navigation';
import { AdvertisementCard, type AdvertisementItem } from '@/screens/common/AdvertisementCard';
import type { CardRenderer, CardRenderers } from '@/screens/common/cardRenderer';
import { PictureCard } from '@/screens/common/PictureCard';
import { runContentAction } from '@/screens/common/runContentAction';
import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import { SvgUri } from '@/view/components/uiComponents';
import { iconSize } from '@/view/sizes';

import { SampleCoinCard } from './SampleCoinCard';
import type { CoinItem } from './selectors';

const { SAMPLE_COIN, SAMPLE_WALLET } = DOMAIN_CONSTANT.APP_SERVICE.TYPE;

interface WalletItem extends AdvertisementItem {
  kind?: string;
  walletId?: string;
}

const SampleWalletCard = ({ item }: { item: WalletItem }) => {
  if (item.kind === 'ad') return <AdvertisementCard item={item} />;
  if (item.kind !== 'wallet') return null;
  return (
    <PictureCard
      name="Wallet"
      picture={<SvgUri svgXmlData={svgIcons.bitcoin} height={iconSize.serviceCard} />}
      onPress={() => NavigationService.navigate('SampleWallet_Detail', { type: item.type, item })}
    />
  );
};

const coin: CardRenderer<CoinItem> = {
  Card: SampleCoinCard,
  toScreen: (item) => ['SampleCoin_Detail', { type: item.type, item }],
};

const wallet: CardRenderer<WalletItem> = {
  Card: SampleWalletCard,
  toTap: (item, dispatch) =>
    item.kind === 'ad' ? () => runContentAction(item, dispatch) : undefined,
};

/** The cards of the sample services. */
export const sampleCards: CardRenderers = {
  [SAMPLE_COIN.ID]: coin,
  [SAMPLE_WALLET.ID]: wallet,
};
