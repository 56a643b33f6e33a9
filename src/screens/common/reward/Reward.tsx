import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { t } from '@/translations';
import { Caption, Title } from '@/view/components/uiComponents';
import { margin } from '@/view/sizes';

import { GiftAlarmCard, type GiftAlarmProps } from './GiftAlarmCard';
import { GiftBox } from './GiftBox';
import { GiftCard } from './GiftCard';
import type { GiftItem } from './giftTypes';

interface FrameProps {
  style?: StyleProp<ViewStyle>;
  /** Repeats the animation of the present. */
  loop?: boolean;
}

/** Congratulates on a gift card. */
export const Reward = ({ item, ...frame }: FrameProps & { item: GiftItem }) => (
  <Congratulation {...frame}>
    <GiftCard item={item} style={styles.card} />
  </Congratulation>
);

type AlarmProps = FrameProps &
  Pick<GiftAlarmProps, 'item' | 'onPress'> & { cardStyle?: StyleProp<ViewStyle> };

/** Congratulates on new gift cards, with a button that opens their list. */
export const RewardAlarm = ({ item, onPress, cardStyle, ...frame }: AlarmProps) => (
  <Congratulation {...frame}>
    <GiftAlarmCard item={item} onPress={onPress} style={[styles.card, cardStyle]} />
  </Congratulation>
);

const Congratulation = ({
  style,
  loop = false,
  children,
}: FrameProps & { children: ReactNode }) => (
  <View style={[styles.reward, style]}>
    <Title bold center role="heading">
      {t('Congratulations!')}
    </Title>
    <GiftBox loop={loop} />
    {children}
    <Caption center>{t('PayPay gift card can be received only once')}</Caption>
  </View>
);

const styles = StyleSheet.create({
  reward: { alignItems: 'center', gap: margin.vertical.md },
  card: { alignSelf: 'stretch' },
});
