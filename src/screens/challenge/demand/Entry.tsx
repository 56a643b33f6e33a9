import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { IconProps } from '@/assets/energyservice/drawing';
import { DR_DISPLAY_CONSTANT } from '@/store/energyservice/dr/displayConstants';
import { formatValue } from '@/store/energyservice/numbers';
import { t, tName } from '@/translations';
import {
  Body2,
  Caption,
  H3,
  H6,
  Highlighter,
  Number as Figure,
  NumberInput,
} from '@/view/components/energyservice/typography';
import { energyServiceColors } from '@/view/energyServiceColors';
import { BORDER, HEIGHT, ICON_SIZE, MARGIN, PADDING, WIDTH } from '@/view/energyServiceSizes';

const { MAX, PER_UNIT } = DR_DISPLAY_CONSTANT.POINT.TYPE;

interface Props {
  title: string;
  subTitle?: string;
  coinIcon: ComponentType<IconProps>;
  labelIcon?: ComponentType<IconProps>;
  /** Points. */
  amount: number;
  /** Whether `amount` is the maximum, or the points per kilowatt-hour. */
  pointType?: typeof MAX | typeof PER_UNIT;
  renderBottom?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A card with the points that a challenge offers. */
export const Entry = ({
  title,
  subTitle,
  coinIcon: Coin,
  labelIcon: Label,
  amount,
  pointType = MAX,
  renderBottom,
  style,
}: Props) => (
  <View style={[styles.box, style]}>
    <View style={styles.title}>
      <NumberInput bold>{title}</NumberInput>
      <H6>{subTitle}</H6>
    </View>
    <View style={styles.card}>
      <View style={styles.coin}>
        <Coin width={ICON_SIZE.REWARD_CARD_COIN} height={ICON_SIZE.REWARD_CARD_COIN} />
        {Label ? (
          <View style={styles.label}>
            <Label width={ICON_SIZE.REWARD_CARD_LABEL} height={ICON_SIZE.REWARD_CARD_LABEL} />
          </View>
        ) : null}
      </View>
      <View style={styles.amount}>
        <H6>{t('dr_Success amount')}</H6>
        <View style={styles.figure}>
          {pointType === MAX ? (
            <View style={styles.most}>
              {[...tName('Max')].map((letter) => (
                <Body2 key={letter} style={styles.letter}>
                  {letter}
                </Body2>
              ))}
            </View>
          ) : null}
          <Highlighter
            textToHighlight={`${formatValue(amount)}${t('Point unit')}`}
            searchWords={[t('Point unit')]}
            textComponent={Figure}
            highlightComponent={H3}
          />
        </View>
        {pointType === PER_UNIT ? <Caption>{`(${t('dr_Per 1kWh')})`}</Caption> : null}
      </View>
    </View>
    {renderBottom?.()}
  </View>
);

const styles = StyleSheet.create({
  box: { width: '100%', alignItems: 'center' },
  title: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'center',
    marginTop: MARGIN.VERTICAL.LG,
    marginBottom: 2 * MARGIN.VERTICAL.MD,
  },
  card: {
    flexDirection: 'row',
    minHeight: HEIGHT.CARD.REWARD,
    minWidth: WIDTH.CARD.REWARD,
    marginVertical: MARGIN.VERTICAL.MD + MARGIN.VERTICAL.SM,
    borderWidth: BORDER.WIDTH.SM,
    borderColor: energyServiceColors.border,
    borderRadius: BORDER.RADIUS.CARD.REWARD,
  },
  coin: {
    justifyContent: 'center',
    paddingLeft: PADDING.HORIZONTAL.XXL,
    paddingRight: PADDING.HORIZONTAL.XL,
  },
  label: { position: 'absolute', top: 0, left: 0 },
  amount: { justifyContent: 'center', paddingRight: PADDING.HORIZONTAL.LG },
  figure: { flexDirection: 'row', alignItems: 'center', marginTop: MARGIN.VERTICAL.SM },
  most: { alignItems: 'center', marginRight: MARGIN.HORIZONTAL.SM },
  letter: { lineHeight: Body2.FONT_SIZE },
});
