import { StyleSheet } from 'react-native';

import { CardName, HomeCardFrame } from '@/screens/common/HomeCardFrame';
import { useAppDispatch } from '@/store/hooks';
import type { ContentAction } from '@/utils/contentAction';
import { ActiveButton, Caption, Image } from '@/view/components/uiComponents';
import { hd, margin } from '@/view/sizes';

import { runContentAction } from './runContentAction';

export interface AdvertisementItem {
  id: string;
  type: string;
  title?: string;
  description?: string;
  contents?: ContentAction & {
    card?: { title?: string; image?: string | { uri?: string }; buttons?: { label?: string }[] };
  };
}

/** A tip or an offer: a picture, or a picture with words and a way on. */
export const AdvertisementCard = ({ item }: { item: AdvertisementItem }) => {
  const dispatch = useAppDispatch();
  const { title, image, buttons = [] } = item.contents?.card ?? {};
  const isPlain = !title && !buttons.length;
  return (
    <HomeCardFrame style={isPlain && styles.plain}>
      {title ? <CardName>{title}</CardName> : null}
      <Image source={image} style={styles.picture} contentFit="contain" />
      {buttons.map(({ label }, index) => (
        <ActiveButton
          key={index}
          label={label}
          textComponent={Caption}
          height={hd(32)}
          drawnHeight={hd(32)}
          onPress={() => runContentAction(item, dispatch)}
        />
      ))}
    </HomeCardFrame>
  );
};

const styles = StyleSheet.create({
  plain: { paddingHorizontal: 0, paddingVertical: 0 },
  picture: { flex: 1, marginVertical: margin.vertical.sm },
});
